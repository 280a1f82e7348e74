namespace Tidemark.Game;

/// <summary>What the task card shows of a mission.</summary>
public readonly record struct TaskCardData
{
    public Sprite? TargetIcon { get; init; }
    public string DescriptionKey { get; init; }
    public int CurrentValue { get; init; }
    public int TargetValue { get; init; }

    /// <summary>Shows the mission's place when the player touches the card.</summary>
    public FocusCameraMissionAction? TipAction { get; init; }

    public int LevelNumber { get; init; }
    public bool IsUpgradeMission { get; init; }

    /// <summary>The number in the text.</summary>
    public int DescriptionTargetValue { get; init; }

    /// <summary>The experience that the mission will pay; 0 while it is not known.</summary>
    public int Experience { get; init; }

    /// <summary>What the mission pays besides experience. The card shows it in place of the star for experience.</summary>
    public Sprite? PrizeIcon { get; init; }

    /// <summary>How much of the prize the mission pays; 0 for a single thing.</summary>
    public int PrizeAmount { get; init; }

    /// <summary>Whether the prize comes with the reward, and not already when a site is paid.</summary>
    public bool IsPrizeClaimed { get; init; }

    /// <summary>Whether the player had done the mission before the card showed it.</summary>
    public bool IsDoneAlready { get; init; }

    /// <summary>Whether the player gets the reward without a click.</summary>
    public bool IsAutoGetReward { get; init; }
}
