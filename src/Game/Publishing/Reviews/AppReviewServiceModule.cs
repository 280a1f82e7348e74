namespace Tidemark.Game;

/// <summary>Lets the publisher's kit ask the player to rate the game.</summary>
public sealed class AppReviewServiceModule : IAppReviewServiceModule
{
    public bool HasImpressions => Zephkit.Current.Pages.WasRateAppShown;
    public void TryRequestReview() => Zephkit.Current.Pages.ShowRateApp();
}
