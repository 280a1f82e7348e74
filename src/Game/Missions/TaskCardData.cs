namespace Tidemark.Game;

/// <summary>What the task card shows of a mission.</summary>
public readonly record struct TaskCardData(
    Sprite? TargetIcon, string DescriptionKey, int CurrentValue, int TargetValue, int LevelNumber, bool IsUpgradeMission, int DescriptionTargetValue, bool IsAutoGetReward);
