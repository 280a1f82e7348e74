namespace Tidemark.Game;

/// <summary>Loads scenes, and downloads missing content.</summary>
public static class AddressableHelper
{
    /// <summary>The web address of content that is not on the device.</summary>
    public static string Endpoint { get => ContentSource.Current.Endpoint; set => ContentSource.Current.Endpoint = value; }

    /// <summary>Tries three times. For content that the player can do without.</summary>
    public static IAsyncOperationPolicy DefaultPolicy { get; } = new RepeatPolicy { Attempts = 3 };

    /// <summary>Tries until it works. For content that the player cannot do without.</summary>
    public static IAsyncOperationPolicy DefaultInfinityRepeatPolicy { get; } = new RepeatPolicy { Attempts = -1 };

    public static Task Initialize(CancellationToken token = default)
    {
        if (Zephkit.Current.CdnEndpoint is { Length: > 0 } endpoint)
            Endpoint = endpoint;
        return ContentSource.Current.Delivery.InitializeAsync(Endpoint);
    }

    /// <summary>The progress is shown only if the scene must be downloaded.</summary>
    public static async Task LoadSceneAsync(ISceneHandle handle, IProgressView? view, CancellationToken token = default)
    {
        if (await handle.IsDownloadedAsync(token))
            view = null;
        else
            await AddressableUtils.RunOperationAsync(new ZKDownloadSceneHandleOperation(handle, view), DefaultInfinityRepeatPolicy, token);
        await handle.LoadAsync(view, token);
    }

    /// <summary>True if the content is on the device afterwards.</summary>
    /// <param name="showLoadingSplash">Whether the game is covered during the download.</param>
    public static async Task<bool> TryDownloadIfRequiredAsync(string key, bool showLoadingSplash, CancellationToken token = default)
    {
        if (AddressableUtils.IsDownloaded(key))
            return true;
        if (!AddressableUtils.AssertInternetReachable())
            return false;
        var hud = GameHudManager.Instance;
        try
        {
            if (showLoadingSplash)
                await hud.ShowTransitShadowAsync(token);
            var download = new ZKDownloadOperation(key, hud.LoadingSplash) { TargetName = key };
            await AddressableUtils.RunOperationAsync(download, DefaultPolicy, token);
            return download.Status == OperationStatus.Succeeded;
        }
        finally
        {
            // The game is uncovered in any case, even if the download was cancelled.
            if (showLoadingSplash)
                await hud.HideTransitShadowAsync(CancellationToken.None);
        }
    }
}
