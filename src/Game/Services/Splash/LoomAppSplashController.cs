namespace Tidemark.Game;

/// <summary>Shows a view while the game starts.</summary>
public sealed class LoomAppSplashController(LoomAppSplashConfig? config = null) : IAppSplash
{
    public const string DefaultSplashResourcePath = "AppSplash/DefaultLoomAppSplash";
    public const string TemporarySplashResourcePath = "AppSplash/TemporaryLoomAppSplash";

    private readonly LoomAppSplashConfig _config = config ?? new LoomAppSplashConfig();
    private LoomAppSplash? _view;
    private DateTime _start;

    public async Task ShowAsync(CancellationToken token)
    {
        // Calendar time, because no ticks pass while the level loads.
        _start = World.Current.Clock.UtcNow;
        _view = FindView();
        if (_view is null)
            Log.Error("Failed to create application splash");
        // Waits until the view is drawn, before the work begins.
        for (var i = 0; i < 3; i++)
            await World.Current.Tasks.NextFrame(token);
    }

    public async Task HideAsync(CancellationToken token)
    {
        while ((World.Current.Clock.UtcNow - _start).Duration().TotalSeconds < _config.MinDuration)
            await World.Current.Tasks.NextFrame(token);
        if (_view.IsAlive())
            _view.HideAndDestroy(_config);
        _view = null;
    }

    private LoomAppSplash? FindView()
    {
        var found = _config.ReferenceToSplash is { } reference ? Use(reference)
            : !string.IsNullOrEmpty(_config.PathToSplashResource) ? Copy(_config.PathToSplashResource)
            : World.Current.Find<LoomAppSplash>();
        return found.IsAlive() ? found : Copy(_config.CanUseDefaultSplash ? DefaultSplashResourcePath : TemporarySplashResourcePath);
    }

    private static LoomAppSplash Use(LoomAppSplash reference) => reference.SceneObject.Scene is null ? World.Current.Instantiate(reference) : reference;

    private static LoomAppSplash? Copy(string path) => Resources.Find<LoomAppSplash>(path) is { } template ? World.Current.Instantiate(template) : null;
}
