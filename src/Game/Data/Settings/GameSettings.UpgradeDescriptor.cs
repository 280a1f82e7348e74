namespace Tidemark.Game;

public sealed partial class GameSettings
{
    /// <summary>Combines the settings of an upgrade with its level in the save.</summary>
    private sealed class UpgradeDescriptor : IUpgradeDescriptor
    {
        private UpgradeContentDescriptor? _content;
        private UpgradeEconomyDescriptor? _economy;
        private GameSaveData? _save;

        public UpgradeDescriptor(UpgradeType type)
        {
            UpgradeType = type;
            UpdateDescriptors();
        }

        public event Action? UpgradeApplied;

        public UpgradeType UpgradeType { get; }
        public Sprite? Icon => _content?.Icon;
        public Sprite? BoostIcon => _content?.BoostIcon;
        public string NameKey => _content?.NameKey ?? "";
        public int InitialLevel => _economy?.InitialLevel ?? 0;
        public bool AllowRewardedVideo => true;
        public int CurrentLevel => GameSaveData.Instance?.GetLevel(UpgradeType) ?? InitialLevel;

        public int GetNextLevelPrice() => _economy?.GetPrice(CurrentLevel + 1) ?? 0;
        public float GetCurrentLevelValue() => GetValue(CurrentLevel);
        public float GetValue(int level) => _economy?.GetValue(level) ?? 0;

        public bool IsLockedByMission()
        {
            if (_content?.MissionLock is not { Length: > 0 } mission || !Around.HasMission(mission) || GameSaveData.Instance is { } save && save.WasTutorialCompleted(mission))
                return false;
            return Around.CurrentMission != mission;
        }

        public void UpdateDescriptors()
        {
            _save?.UpgradeApplied -= OnUpgradeApplied;
            _save = GameSaveData.Instance;
            _save?.UpgradeApplied += OnUpgradeApplied;
            _content = Instance.GetUpgradeContentDescriptor(UpgradeType);
            _economy = Instance.GetUpgradeEconomyDescriptor(UpgradeType);
        }

        public void ApplyDescriptors() => UpgradeApplied?.Invoke();

        private void OnUpgradeApplied(UpgradeType type)
        {
            if (type == UpgradeType)
                UpgradeApplied?.Invoke();
        }
    }
}
