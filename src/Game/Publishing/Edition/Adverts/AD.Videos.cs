namespace Tidemark.Game.Edition;

// Videos that the player watches for a reward.
public static partial class AD
{
    private const float QuietTime = 10;                 // seconds of play without interruptions after a video

    /// <summary>What the last video has earned the publisher.</summary>
    public static int ecpm => Now.Ecpm;

    /// <summary>Plays a video. While another one runs, the new one counts as not ready.</summary>
    /// <param name="onPlayed">Called when the video was watched to its end. Gets whether the player may watch another one.</param>
    /// <param name="onFailed">Called when the video was not watched to its end.</param>
    /// <param name="onCompleted">Called last.</param>
    public static void OpenVideo(string adName, Action<bool>? onPlayed, Action? onFailed = null, Action? onNotReady = null, Action? onCompleted = null)
    {
        var request = new VideoRequest(adName, onPlayed, onFailed, onNotReady, onCompleted);
        if (!Now.IsVideoAdCompleted)
        {
            request.Result = AdResult.NotReady;
            Task.Start(Answer(request));
            return;
        }
        Now.Ecpm = 0;
        Now.IsVideoAdCompleted = false;
        Task.Start(Answer(request));
        if (GameTest.isSkipVideoAd)
            Finish(request, AdResult.Success, new AdResultParameters { adName = adName, ecpm = 1, isPlayAgain = GameTest.debugPlayAgain ? 0 : 1 });
        else
            Manager.OpenAd(adName, AdKind.Video, (result, parameters) => Finish(request, result, parameters));
    }

    /// <summary>As the other <c>OpenVideo</c>, for callers who need not know whether the player may watch another video.</summary>
    public static void OpenVideo(string adName, Action onPlayed, Action? onFailed = null, Action? onNotReady = null, Action? onCompleted = null) =>
        OpenVideo(adName, _ => onPlayed(), onFailed, onNotReady, onCompleted);

    private static void Finish(VideoRequest request, AdResult result, AdResultParameters parameters)
    {
        if (request.Result is not null)
            return;
        Log.Info($"=========> AD Video [{request.AdName}] open result = {result}");
        (request.Result, request.Parameters) = (result, parameters);
        Now.IsVideoAdCompleted = true;
        Now.QuietTask?.Stop();
        Now.WaitTenSecond = true;
        Now.QuietTask = Task.Start(EndQuietTime());
    }

    private static IEnumerator<Wait> EndQuietTime()
    {
        yield return Wait.Seconds(QuietTime);
        Now.WaitTenSecond = false;
    }

    private static IEnumerator<Wait> Answer(VideoRequest request)
    {
        while (request.Result is null)
            yield return Wait.EndOfFrame;
        switch (request.Result)
        {
            case AdResult.Success:
                Now.Ecpm = request.Parameters?.ecpm ?? 0;
                request.OnPlayed?.Invoke(request.Parameters?.GetIsPlayAgain() ?? false);
                // Saved at once, so that no crash makes the player watch the video again.
                GameSaveData.SaveSafely();
                Tell(Now.EventVideoPlayed, request.AdName, "eventVideoPlayed EXCPTION : ");
                break;
            case AdResult.Failed:
                request.OnFailed?.Invoke();
                Tell(Now.EventVideoFailed, request.AdName, "eventVideoFailed EXCPTION : ");
                break;
            default:
                request.OnNotReady?.Invoke();
                break;
        }
        request.OnCompleted?.Invoke();
    }

    private sealed record VideoRequest(string AdName, Action<bool>? OnPlayed, Action? OnFailed, Action? OnNotReady, Action? OnCompleted)
    {
        /// <summary>How the video ended; null while it runs.</summary>
        public AdResult? Result { get; set; }

        public AdResultParameters? Parameters { get; set; }
    }

    private sealed partial class State
    {
        public int Ecpm { get; set; }
        public bool IsVideoAdCompleted { get; set; } = true;
        public bool WaitTenSecond { get; set; }
        public Task? QuietTask { get; set; }
    }
}
