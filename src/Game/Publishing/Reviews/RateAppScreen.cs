namespace Tidemark.Game;

/// <summary>Makes the store available at the moment when other games ask to be rated.</summary>
public static class RateAppScreen
{
    /// <summary>Whether the moment is over at which other games ask to be rated.</summary>
    public static bool HasImpressions => AppReviewService.Instance.HasImpressions || GameSaveData.Instance?.IsRateAppShown == true;

    public static void ShowIfRequired()
    {
        if (GameSaveData.Instance is not { } save)
            return;
        save.IsRateAppShown = true;
        save.IsStoreAvailable = true;
    }
}
