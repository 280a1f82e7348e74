namespace Tidemark.Game;

// What the store sells today: the goods that the present mission still needs.
public sealed partial class GameSession
{
    public void UpdateStoreScreenDailyProducts(string missionId)
    {
        var settings = GameSettings.Instance;
        if (!Save.IsStoreAvailable || !settings.LevelDailyMissionSetEnabled || IslandMissionsSet.Instance is not { } island)
            return;
        if (Save.CanUpdateRewardedDailyProduct())
            Save.UpdateRewardedDailyProduct();
        if (Save.CanUpdateDailyProducts(missionId) && settings.GetMissionDailyDataSet(island.LevelName, missionId) is { } set)
            Save.UpdateDailyProducts(missionId, new DailyProductsCalculator(set).Calculate(island));
    }

    /// <summary>What is still missing of the goods, in the order of their priority. Goods without one are left out.</summary>
    /// <param name="removePlayerAmounts">Whether the player's backpack counts.</param>
    public static List<GameSettings.ResourceSet> GetSortedResourceRequirements(
        IReadOnlyDictionary<ResourceType, int> requirements, IEnumerable<ResourceType> priority, bool removePlayerAmounts)
    {
        var missing = new List<GameSettings.ResourceSet>();
        foreach (var type in priority)
        {
            var held = removePlayerAmounts ? GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, type) : 0;
            if (requirements.GetValueOrDefault(type) - held is var amount and > 0)
                missing.Add(GameSettings.ResourceSet.Create(type, amount));
        }
        return missing;
    }
}
