namespace Tidemark.Game;

/// <summary>Loads the places of the game, and fetches what they need before.</summary>
public static class AddressableHelper
{
    /// <summary>The address of what is not on the device yet.</summary>
    public static string Endpoint { get => ContentSource.Current.Endpoint; set => ContentSource.Current.Endpoint = value; }

    /// <summary>For what the player can do without: three tries.</summary>
    public static IAsyncOperationPolicy DefaultPolicy { get; } = new RepeatPolicy { Attempts = 3 };

    /// <summary>For what he cannot do without.</summary>
    public static IAsyncOperationPolicy DefaultInfinityRepeatPolicy { get; } = new RepeatPolicy { Attempts = -1 };

    /// <summary>Gets ready to load; called once at the start.</summary>
    public static Task Initialize(CancellationToken token = default)
    {
        if (Zephkit.Current.CdnEndpoint is { Length: > 0 } endpoint)
            Endpoint = endpoint;
        return ContentSource.Current.Delivery.InitializeAsync(Endpoint);
    }

    /// <summary>Loads a scene; only one that has to be fetched shows its progress.</summary>
    public static async Task LoadSceneAsync(ISceneHandle handle, IProgressView? view, CancellationToken token = default)
    {
        if (await handle.IsDownloadedAsync(token))
            view = null;
        else
            await AddressableUtils.RunOperationAsync(new ZKDownloadSceneHandleOperation(handle, view), DefaultInfinityRepeatPolicy, token);
        await handle.LoadAsync(view, token);
    }

    /// <summary>Fetches content unless it is there; true when it is on the device afterwards.</summary>
    /// <param name="showLoadingSplash">Covers the game meanwhile.</param>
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
            // Whatever happened, the game must be seen again; a cancelled wish to load does not count for that.
            if (showLoadingSplash)
                await hud.HideTransitShadowAsync(CancellationToken.None);
        }
    }
}
