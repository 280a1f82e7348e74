using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private UpgradeSettings _upgradeSettings = new();
    private readonly Dictionary<UpgradeType, UpgradeDescriptor> _upgradeDescriptors = [];

    public bool UpgradesForVideoEnable => _upgradeSettings.UpgradesForVideoEnable;

    /// <summary>Only upgrades that cost fewer coins than this can also be had for a video.</summary>
    public int UpgradesForVideoMax => _upgradeSettings.UpgradesForVideoMax;

    /// <summary>How many coins the upgrade screen gives for a video at first.</summary>
    public int UpgradeScreenMoneyAmount => _upgradeSettings.UpgradeScreenMoneyAmount;

    public int UpgradeScreenMoneyAmountMax => _upgradeSettings.UpgradeScreenMoneyAmountMax;

    /// <summary>Seconds until the upgrade screen gives coins again.</summary>
    public int UpgradeScreenMoneyTime => _upgradeSettings.UpgradeScreenMoneyTime;

    public bool UpgradeScreenMoneyUseProgression => _upgradeSettings.UpgradeScreenMoneyUseProgression;
    public int UpgradeScreenMoneyProgressionStep => _upgradeSettings.UpgradeScreenMoneyProgressionStep;
    public int UpgradeScreenMoneyProgressionPeriod => _upgradeSettings.UpgradeScreenMoneyProgressionPeriod;

    /// <summary>Whether the player can upgrade every factory right beside it. Factories with <c>forceUse</c> allow it in any case.</summary>
    public bool NewFactoryUpgradeMode => _upgradeSettings.NewFactoryUpgradeMode;

    public bool FactoryAsTargetForUpgradeMission => _upgradeSettings.FactoryAsTargetForUpgradeMission;
    public IReadOnlyList<UpgradeType> UpgradeScreenTypes => _upgradeSettings.UpgradeScreenTypes;
    public IReadOnlyList<UpgradeType> UpgradeFactoryTypes => _upgradeSettings.UpgradeFactoryTypes;
    public IReadOnlyList<IslandUpgradeTypesList> IslandUpgradeTypes => _upgradeSettings.IslandUpgradeTypes;

    public int GetUpgradeScreenMoneyReward(int useCount) =>
        UpgradeScreenMoneyUseProgression && UpgradeScreenMoneyProgressionPeriod > 0
            ? UpgradeScreenMoneyAmount + UpgradeScreenMoneyProgressionStep * (useCount / UpgradeScreenMoneyProgressionPeriod)
            : UpgradeScreenMoneyAmount;

    /// <summary>What the upgrade screen of an island offers.</summary>
    public IReadOnlyList<UpgradeType> GetUpgradeTypes(string islandName)
    {
        if (string.IsNullOrWhiteSpace(islandName))
            return UpgradeFactoryTypes;
        // All distant islands share the entry whose first island name contains "DistantIslands".
        var isDistant = islandName.Contains("DistantIsland", StringComparison.Ordinal);
        return _upgradeSettings.IslandUpgradeTypes.Find(list => list.IslandNames.Contains(islandName)
            || isDistant && list.IslandNames is [var first, ..] && first.Contains("DistantIslands", StringComparison.Ordinal))?.Types ?? UpgradeFactoryTypes;
    }

    /// <summary>The number by which the statistics know an upgrade.</summary>
    public int UpgradeTypePosition(UpgradeType type) => _upgradeSettings.UpgradeScreenTypes.IndexOf(type);

    public IReadOnlyList<UpgradeEconomyDescriptor> GetUpgradeEconomyDescriptors() => _upgradeSettings.UpgradeEconomyDescriptors;

    public UpgradeEconomyDescriptor? GetUpgradeEconomyDescriptor(UpgradeType type) =>
        _upgradeSettings.UpgradeEconomyDescriptors.Find(upgrade => upgrade.UpgradeType == type);

    public UpgradeContentDescriptor? GetUpgradeContentDescriptor(UpgradeType type) =>
        _upgradeSettings.UpgradeContentDescriptors.Find(upgrade => upgrade.UpgradeType == type);

    /// <summary>An upgrade with its present level. It is always the same object, so other code may listen to it.</summary>
    public IUpgradeDescriptor GetUpgradeDescriptor(UpgradeType type)
    {
        if (!_upgradeDescriptors.TryGetValue(type, out var descriptor))
            _upgradeDescriptors.Add(type, descriptor = new UpgradeDescriptor(type));
        return descriptor;
    }

    /// <summary>To be called after the settings have changed.</summary>
    public void ReapplyUpgradeDescriptorInstances()
    {
        foreach (var descriptor in _upgradeDescriptors.Values.ToArray())
        {
            try
            {
                descriptor.UpdateDescriptors();
                descriptor.ApplyDescriptors();
            }
            catch (Exception error)
            {
                Log.Error($"The upgrade {descriptor.UpgradeType} could not be applied.", error);
            }
        }
    }

    public sealed class IslandUpgradeTypesList
    {
        [field: Authored] public List<string> IslandNames { get; set; } = [];
        [field: Authored] public List<UpgradeType> Types { get; set; } = [];
    }

    private sealed class UpgradeSettings
    {
        [field: Authored] public bool UpgradesForVideoEnable { get; private set; }
        [field: Authored] public int UpgradesForVideoMax { get; private set; } = 500;
        [field: Authored] public int UpgradeScreenMoneyAmount { get; private set; } = 100;
        [field: Authored] public int UpgradeScreenMoneyAmountMax { get; private set; } = 1000000;
        [field: Authored] public int UpgradeScreenMoneyTime { get; private set; } = 60;
        [field: Authored] public bool UpgradeScreenMoneyUseProgression { get; private set; } = true;
        [field: Authored] public int UpgradeScreenMoneyProgressionStep { get; private set; } = 10;
        [field: Authored] public int UpgradeScreenMoneyProgressionPeriod { get; private set; } = 10;
        [field: Authored] public bool NewFactoryUpgradeMode { get; private set; }
        [field: Authored] public bool FactoryAsTargetForUpgradeMission { get; private set; } = true;
        [field: Authored] public List<UpgradeType> UpgradeScreenTypes { get; private set; } = [];
        [field: Authored] public List<UpgradeType> UpgradeFactoryTypes { get; private set; } = [];
        [field: Authored] public List<IslandUpgradeTypesList> IslandUpgradeTypes { get; private set; } = [];
        [field: Authored, JsonIgnore] public List<UpgradeContentDescriptor> UpgradeContentDescriptors { get; private set; } = [];
        [field: Authored] public List<UpgradeEconomyDescriptor> UpgradeEconomyDescriptors { get; private set; } = [];
    }
}
