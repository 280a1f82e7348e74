namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private DailyShopSettings _dailyShopSettings = new();

    // Chances from 0 to 1.
    public float BigDailyShopLuck => _dailyShopSettings.BigDailyShopLuck;
    public float DailyShopLuck => _dailyShopSettings.DailyShopLuck;
    public float UncommonRarityDailyShopChance => _dailyShopSettings.UncommonRarityDailyShopChance;
    public float EquippedItemDailyShopChance => _dailyShopSettings.EquippedItemDailyShopChance;

    public int DailyShopLevelIncrease => _dailyShopSettings.DailyShopLevelIncrease;
    public IReadOnlyList<string> FirstDailyShopItems => _dailyShopSettings.FirstDailyShopItems;

    /// <summary>The resource that the daily shop takes and pays.</summary>
    public ResourceType DailyShopPricesType => _dailyShopSettings.DailyShopPricesType;

    public bool IsDailyShopTimeSkipEnabled => _dailyShopSettings.DailyShopTimeSkipEnabled;

    /// <summary>Seconds that one skip takes off the wait for new items.</summary>
    public float DailyShopSkipTime => _dailyShopSettings.DailyShopSkipTime;

    private sealed class DailyShopSettings
    {
        [field: Authored] public float BigDailyShopLuck { get; private set; } = 0.05f;
        [field: Authored] public float DailyShopLuck { get; private set; } = 0.2f;
        [field: Authored] public float UncommonRarityDailyShopChance { get; private set; } = 0.25f;
        [field: Authored] public float EquippedItemDailyShopChance { get; private set; } = 0.3f;
        [field: Authored] public int DailyShopLevelIncrease { get; private set; } = 1;
        [field: Authored(Names = typeof(ItemNames))] public List<string> FirstDailyShopItems { get; private set; } = [];
        [field: Authored] public ResourceType DailyShopPricesType { get; private set; } = ResourceType.Gold;
        [field: Authored] public bool DailyShopTimeSkipEnabled { get; private set; } = true;
        [field: Authored] public float DailyShopSkipTime { get; private set; } = 10800;
    }
}
