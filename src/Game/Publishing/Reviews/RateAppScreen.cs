namespace Tidemark.Game;

/// <summary>Makes the store available once the player has completed enough missions. Other games would ask him for a rating at this point, but this one does not.</summary>
public static class RateAppScreen
{
    /// <summary>Whether the store has ever become available.</summary>
    public static bool HasImpressions => AppReviewService.Instance.HasImpressions || GameSaveData.Instance?.IsRateAppShown == true;

    public static void ShowIfRequired()
    {
        if (GameSaveData.Instance is not { } save)
            return;
        save.IsRateAppShown = true;
        save.IsStoreAvailable = true;
    }
}
