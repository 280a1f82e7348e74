namespace Tidemark.Game;

/// <summary>
/// Stands for the moment at which other games ask to be rated. Here no screen opens: the moment only ends the player's first steps,
/// after which the store is there.
/// </summary>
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
