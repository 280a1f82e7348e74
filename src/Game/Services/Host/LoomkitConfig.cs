namespace Tidemark.Game;

/// <summary>The settings of the common services.</summary>
public sealed class LoomkitConfig
{
    public AdsServiceConfig AdsService { get; set; } = new();
    public UserInputServiceConfig UserInputService { get; set; } = new();
    public UIScreenConfig UiScreen { get; set; } = new();
    public AppReviewServiceConfig AppReviewService { get; set; } = new();

    public static LoomkitConfig CreateDefault() => new();
}
