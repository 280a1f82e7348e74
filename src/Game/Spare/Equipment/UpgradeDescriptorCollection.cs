namespace Tidemark.Game;

/// <summary>Watches a few upgrades together and tells when the player owns them all.</summary>
public sealed class UpgradeDescriptorCollection
{
    private readonly Dictionary<UpgradeType, Upgrade> _upgrades = [];
    private UpgradeType[]? _types;

    /// <summary>Raised whenever one of the upgrades is looked at while the player owns them all, so perhaps several times in one <see cref="UpdateValues"/>.</summary>
    public event Action? UpgradesUnlocked;

    public bool Initialized => _types is not null;

    /// <summary>Whether all upgrades were owned when one was last looked at: in <see cref="UpdateValues"/>, or after <see cref="Subscribe"/> when it rose or the settings changed.</summary>
    public bool UpgradesWasUnlocked { get; set; }

    /// <summary>Chooses the upgrades to watch, once. No level is known before the first <see cref="UpdateValues"/>.</summary>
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
