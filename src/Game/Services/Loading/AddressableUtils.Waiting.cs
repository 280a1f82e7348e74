namespace Tidemark.Game;

public static partial class AddressableUtils
{
    private const float Glance = 0.1f;              // seconds between two checks of an operation
    private const float ConnectionGlance = 1;       // seconds between two checks of the connection

    public static bool IsInternetReachable() => Delivery.Reachability != NetworkReachability.NotReachable;

    public static void ShowInternetConnectionRequired() => ServiceSingleton<IAlertsService>.Instance.ShowHint("Internet connection required.", "no_internet_connection", 1);

    /// <summary>Whether there is a connection. If not, the player is told.</summary>
    public static bool AssertInternetReachable()
    {
        if (IsInternetReachable())
            return true;
        ShowInternetConnectionRequired();
        return false;
    }

    public static async Task WaitForInternetReachableAsync(CancellationToken token = default)
    {
        while (!IsInternetReachable())
            await World.Current.Tasks.Delay(ConnectionGlance, token);
    }

    /// <summary>Shows the progress of a download until it ends.</summary>
    public static async Task WaitForDownloadCompleteAsync(ContentOperation operation, IProgressView? view, ProgressViewControl controls, CancellationToken token = default)
    {
        ShowDownload(view, controls);
        for (var shown = -1f; !operation.IsDone; await World.Current.Tasks.Delay(Glance, token))
            Follow(operation, view, controls, ref shown);
        HideDownload(view, controls);
    }

    public static IEnumerator<Wait> WaitForDownloadCoroutineComplete(ContentOperation operation, IProgressView? view, ProgressViewControl controls)
    {
        ShowDownload(view, controls);
        for (var shown = -1f; !operation.IsDone;)
        {
            Follow(operation, view, controls, ref shown);
            yield return Wait.UnscaledSeconds(Glance);
        }
        HideDownload(view, controls);
    }

    public static Task WaitForOperationCompleteAsync(ContentOperation operation, CancellationToken token = default) => WaitForOperationCompleteAsync(operation, null, token);

    /// <summary>Shows the progress of an operation until it ends.</summary>
    public static async Task WaitForOperationCompleteAsync(ContentOperation operation, IProgressView? view, CancellationToken token = default)
    {
        for (; operation is { IsValid: true, IsDone: false }; await World.Current.Tasks.Delay(Glance, token))
            view?.SetProgress(operation.PercentComplete);
        view?.SetProgress(1);
    }

    public static IEnumerator<Wait> WaitForOperationCoroutineComplete(ContentOperation operation, IProgressView? view = null)
    {
        while (operation is { IsValid: true, IsDone: false })
        {
            view?.SetProgress(operation.PercentComplete);
            yield return Wait.UnscaledSeconds(Glance);
        }
        view?.SetProgress(1);
    }

    private static void ShowDownload(IProgressView? view, ProgressViewControl controls)
    {
        ProgressViewWrapper.ShowDescription(view, controls, "Downloading...", "downloading_key", animate: true);
        ProgressViewWrapper.SetProgress(view, controls, 0);
        ProgressViewWrapper.ShowProgressBar(view, controls, animate: true);
    }

    private static void HideDownload(IProgressView? view, ProgressViewControl controls)
    {
        ProgressViewWrapper.HideDescription(view, controls);
        ProgressViewWrapper.HideProgressBar(view, controls);
    }

    private static void Follow(ContentOperation download, IProgressView? view, ProgressViewControl controls, ref float shown)
    {
        if (download.DownloadedPercent == shown)
            return;
        shown = download.DownloadedPercent;
        ProgressViewWrapper.SetProgress(view, controls, shown);
    }
}
