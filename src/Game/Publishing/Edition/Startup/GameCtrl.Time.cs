namespace Tidemark.Game.Edition;

// The time from the web, which no player can turn back. Until it is known, the device's own time counts.
public sealed partial class GameCtrl
{
    private const int DATE_DETECT_TIMEOUT = 5;          // seconds
    private const int PauseBetweenTries = 6;

    public static bool hasStartDetectDateTime => Now.HasStarted;
    public static bool hasDetectDateTime => Now.HasDetected;

    /// <summary>When the game was started. Only rough until the web has told the time.</summary>
    public static DateTime datetimeStart => Now.Start ??= DeviceTime - SinceStart;

    /// <summary>The web addresses that are asked for the time.</summary>
    public static IReadOnlyList<string> dateUrls => GameSettings.Instance.TimeAddresses;

    /// <summary>The local time.</summary>
    public static DateTime GetTimeNow => TryGetTimeNow(out var time) ? time : DeviceTime;

    /// <summary>The midnight with which today began.</summary>
    public static DateTime GetTimeToday => GetTimeNow.Date;

    private static TimeOfNet Now => World.Current.State<TimeOfNet>();
    private static DateTime DeviceTime => World.Current.Clock.UtcNow.ToLocalTime();
    private static TimeSpan SinceStart => TimeSpan.FromSeconds(World.Current.Clock.UnscaledTime);

    /// <returns>False while the web has not told the time.</returns>
    public static bool TryGetTimeNow(out DateTime time)
    {
        time = datetimeStart + SinceStart;
        return hasDetectDateTime;
    }

    /// <inheritdoc cref="TryGetTimeNow"/>
    public static bool TryGetTimeToday(out DateTime today)
    {
        var isKnown = TryGetTimeNow(out var time);
        today = time.Date;
        return isKnown;
    }

    /// <summary>Asks the web again and again, until the time is known. Only the first call in a run has an effect.</summary>
    public void GetDateTimeFromNet()
    {
        if (hasStartDetectDateTime)
            return;
        Now.HasStarted = true;
        StartRoutine(AskForTime());
    }

    /// <summary>Takes the time from the first web page that tells the time.</summary>
    public void onWebResponse(WebPage page)
    {
        if (hasDetectDateTime || !page.Url.StartsWith("http", StringComparison.OrdinalIgnoreCase) || page.Date is not { } date)
            return;
        (Now.Start, Now.HasDetected) = (date.LocalDateTime - SinceStart, true);
        Log.Info($"get datetime {datetimeStart} from url : {page.Url}");
    }

    private IEnumerator<Wait> AskForTime()
    {
        while (!hasDetectDateTime)
        {
            if (!AddressableUtils.IsInternetReachable())
            {
                yield return Wait.EndOfFrame;
                continue;
            }
            foreach (var url in dateUrls)
                StartRoutine(AskForTime(url));
            yield return Wait.UnscaledSeconds(PauseBetweenTries);
        }
    }

    private IEnumerator<Wait> AskForTime(string url)
    {
        Log.Info($"getting datetime from url : {url}");
        var page = WebPages.Current.LoadAsync(url, TimeSpan.FromSeconds(DATE_DETECT_TIMEOUT));
        yield return Wait.For(page);
        if (page.Result is { } answer)
            onWebResponse(answer);
        else
            Log.Warning($"get datetime failed from url : {url}");
    }

    private sealed class TimeOfNet
    {
        public bool HasStarted { get; set; }
        public bool HasDetected { get; set; }
        public DateTime? Start { get; set; }
    }
}
