namespace Tidemark.Game;

/// <summary>One upgrade: its look, its present level, and what the next level costs and brings.</summary>
public interface IUpgradeDescriptor
{
    /// <summary>Raised when the level or the settings of the upgrade have changed.</summary>
    event Action? UpgradeApplied;

    UpgradeType UpgradeType { get; }
    Sprite? Icon { get; }
    Sprite? BoostIcon { get; }
    string NameKey { get; }
    int InitialLevel { get; }
    bool AllowRewardedVideo { get; }

    /// <summary>The level in the save; 0 while the player does not own the upgrade.</summary>
    int CurrentLevel { get; }

    int GetNextLevelPrice();
    float GetCurrentLevelValue();
    float GetValue(int level);
    bool IsLockedByMission();

    /// <summary>Reads the settings of the upgrade again.</summary>
    void UpdateDescriptors();

    /// <summary>Raises <see cref="UpgradeApplied"/>.</summary>
    void ApplyDescriptors();
}
