namespace Tidemark.Game;

/// <summary>Renews what the store sells for a day. The store has no shelf for that yet, so the settings keep it switched off.</summary>
internal static class DailyProducts
{
    private static GameSaveData Save => GameSaveData.Current;

    public static void Renew(string missionId)
    {
        var settings = GameSettings.Instance;
        if (!Save.IsStoreAvailable || !settings.LevelDailyMissionSetEnabled || IslandMissionsSet.Instance is not { } island)
            return;
        RenewRewarded();
        if (Save.CanUpdateDailyProducts(missionId) && settings.GetMissionDailyDataSet(island.LevelName, missionId) is { } set)
            Save.UpdateDailyProducts(missionId, new DailyProductsCalculator(set).Calculate(island));
    }

    /// <summary>Renews the product that is paid with videos.</summary>
    public static void RenewRewarded()
    {
        if (GameSettings.Instance.LevelDailyMissionSetEnabled && Save.CanUpdateRewardedDailyProduct())
            Save.UpdateRewardedDailyProduct();
    }
}
