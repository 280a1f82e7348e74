using Newtonsoft.Json;

namespace Tidemark.Game;

// The levels of tools, skills and buildings.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<UpgradeType, int> _upgradeLevels = [];

    /// <summary>Raised when a level was bought, or the player has got the upgrade.</summary>
    public event Action<UpgradeType>? UpgradeApplied;

    public event Action<UpgradeType>? UpgradeUnlocked;

    /// <summary>The upgrades that the statistics count as buildings. All others count as skills.</summary>
    public static IReadOnlyList<UpgradeType> ConstructionUpgradesTypes { get; } =
    [
        UpgradeType.WorkerPower, UpgradeType.WorkerBagCapacity, UpgradeType.SawmillCapacity,
        UpgradeType.StoneMineCapacity, UpgradeType.FishingHutCapacity, UpgradeType.IronMineCapacity,
    ];

    /// <summary>How often the upgrade screen or an upgrade popup gave coins.</summary>
    [JsonProperty("_upgradeScreenMoneyRewardUseCount")] public int UpgradeScreenMoneyRewardUseCount { get; set; }

    [JsonProperty("_lastUpgradeScreenMoneyTime")] public DateTime LastUpgradeScreenMoneyTime { get; set; }

    /// <summary>The level of an upgrade; 0 while the player does not own it.</summary>
    public int GetLevel(UpgradeType type)
    {
        if (!_upgradeLevels.TryGetValue(type, out var level))
            _upgradeLevels.Add(type, level = Settings.GetUpgradeEconomyDescriptor(type)?.InitialLevel ?? 0);
        return level;
    }

    /// <returns>The new level.</returns>
    public int AddLevel(UpgradeType type)
    {
        Around.LogEvent(GameEventType.Upgrade, type.ToString());
        var level = _upgradeLevels[type] = GetLevel(type) + 1;
        UpgradeApplied?.Invoke(type);
        if (ConstructionUpgradesTypes.Contains(type))
            Around.ConstructionUpgrade(type, level);
        else
            Around.SkillUpgrade(type, level);
        return level;
    }

    /// <summary>Gives the player the first level if he has none.</summary>
    public void UnlockUpgrade(UpgradeType type)
    {
        if (GetLevel(type) is var level and not 0)
        {
            _upgradeLevels[type] = Math.Max(1, level);
            return;
        }
        _upgradeLevels[type] = 1;
        UpgradeApplied?.Invoke(type);
        UpgradeUnlocked?.Invoke(type);
    }

    /// <summary>Gives the hero the fishing rod, the trident and the swimming tool if he has earned them but the save lacks them.</summary>
    public void ValidateTools()
    {
        if (IsProductPurchased(ResourceStorage.FishingRodPurchaseStorage) || WasTutorialCompleted(Mission.PurchaseFishingRod))
            UnlockUpgrade(UpgradeType.FishingRod);
        if (WasTutorialCompleted(Mission.CollectTridentTool))
            UnlockUpgrade(UpgradeType.TridentTool);
        if (IsProductPurchased(ResourceStorage.SwimmingToolPurchaseStorage) || WasTutorialCompleted(Mission.PurchaseSwimmingTool))
            UnlockUpgrade(UpgradeType.SwimmingTool);
    }
}
