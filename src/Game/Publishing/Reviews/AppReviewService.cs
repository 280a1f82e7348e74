namespace Tidemark.Game;

/// <summary>Knows whether the player was asked to rate the game. In this edition the service never asks.</summary>
public sealed class AppReviewService
{
    private Func<bool>? _impressionsFilter;
    private IAppReviewServiceModule? _module;

    public static AppReviewService Instance => World.Current.State<AppReviewService>();

    public bool IsReady { get; private set; }
    public bool IsEnabled => _module is not null;
    public bool IsImpressionAllowed => IsEnabled && _impressionsFilter?.Invoke() != false;
    public bool HasImpressions => _module?.HasImpressions == true;

    public void Run(AppReviewServiceConfig? config)
    {
        _impressionsFilter = config?.ImpressionsFilter;
        _module = AppHost.ServiceContainer.GetService<IAppReviewServiceModule>();
        IsReady = true;
    }
}
