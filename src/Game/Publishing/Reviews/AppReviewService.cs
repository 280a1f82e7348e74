namespace Tidemark.Game;

/// <summary>Knows whether the player was asked to rate the game. This edition never asks him itself.</summary>
public sealed class AppReviewService
{
    private Func<bool>? _impressionsFilter;
    private IAppReviewServiceModule? _module;

    public static AppReviewService Instance => World.Current.State<AppReviewService>();

    /// <summary>Whether <see cref="Run"/> was called.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Whether anybody could ask him.</summary>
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
