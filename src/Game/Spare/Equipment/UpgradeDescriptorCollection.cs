namespace Tidemark.Game;

/// <summary>Watches a few upgrades together and tells when the player owns them all.</summary>
public sealed class UpgradeDescriptorCollection
{
    private readonly Dictionary<UpgradeType, Upgrade> _upgrades = [];
    private UpgradeType[]? _types;

    /// <summary>May be raised several times while the player owns all the upgrades.</summary>
    public event Action? UpgradesUnlocked;

    public bool Initialized => _types is not null;

    /// <summary>Whether the player owned all the upgrades when their levels were last read.</summary>
    public bool UpgradesWasUnlocked { get; set; }

    /// <summary>Chooses the upgrades to watch. Call <see cref="UpdateValues"/> to read their levels.</summary>
    public void Initialize(UpgradeType[] upgrades)
    {
        if (Initialized)
            return;
        _types = upgrades;
        foreach (var type in upgrades)
            _upgrades[type] = new Upgrade(GameSettings.Instance.GetUpgradeDescriptor(type), Validate);
    }

    public void ForEachUpgrade(Action<UpgradeType> action) => Array.ForEach(_types ?? [], action);
    public void Subscribe() => ForEachUpgrade(type => _upgrades[type].Descriptor.UpgradeApplied += _upgrades[type].Refresh);
    public void Unsubscribe() => ForEachUpgrade(type => _upgrades[type].Descriptor.UpgradeApplied -= _upgrades[type].Refresh);
    public void UpdateValues() => ForEachUpgrade(type => _upgrades[type].Refresh());
    public float GetValue(UpgradeType type) => _upgrades.GetValueOrDefault(type)?.Value ?? 0;
    public int GetLevel(UpgradeType type) => _upgrades.GetValueOrDefault(type)?.Level ?? 0;

    private void Validate()
    {
        UpgradesWasUnlocked = _upgrades.Values.All(upgrade => upgrade.Level >= 1);
        if (UpgradesWasUnlocked)
            UpgradesUnlocked?.Invoke();
    }

    private sealed class Upgrade(IUpgradeDescriptor descriptor, Action refreshed)
    {
        public IUpgradeDescriptor Descriptor => descriptor;
        public float Value { get; private set; }
        public int Level { get; private set; }

        public void Refresh()
        {
            (Value, Level) = (descriptor.GetCurrentLevelValue(), descriptor.CurrentLevel);
            refreshed();
        }
    }
}
