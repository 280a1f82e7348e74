namespace Tidemark.Game;

/// <summary>
/// The moment at which other games ask to be rated. Here nothing opens: it only ends the player's first steps, after which the
/// store is there.
/// </summary>
public static class RateAppScreen
{
    /// <summary>Whether that moment is over.</summary>
    public static bool HasImpressions => AppReviewService.Instance.HasImpressions || GameSaveData.Instance?.IsRateAppShown == true;

    public static void ShowIfRequired()
    {
        if (GameSaveData.Instance is not { } save)
            return;
        save.IsRateAppShown = true;
        save.IsStoreAvailable = true;
    }
}
