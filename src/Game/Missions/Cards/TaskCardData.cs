namespace Tidemark.Game;

/// <summary>What the task card shows: a mission, or what to do after the last one.</summary>
public readonly record struct TaskCardData
{
    public Sprite? TargetIcon { get; init; }
    public string DescriptionKey { get; init; }
    public int CurrentValue { get; init; }
    public int TargetValue { get; init; }

    /// <summary>Shows the player where to go when he touches the card.</summary>
    public FocusCameraMissionAction? TipAction { get; init; }

    public int LevelNumber { get; init; }
    public bool IsUpgradeMission { get; init; }

    /// <summary>The number in the description.</summary>
    public int DescriptionTargetValue { get; init; }

    /// <summary>The experience that the mission will pay; 0 while it is not known.</summary>
    public int Experience { get; init; }

    /// <summary>The picture that the card shows in place of the star for experience, such as a chest.</summary>
    public Sprite? PrizeIcon { get; init; }

    /// <summary>The number beside the prize, such as the coins in a chest; 0 for no number.</summary>
    public int PrizeAmount { get; init; }

    /// <summary>Whether the prize comes with the reward, and not already when a site is paid.</summary>
    public bool IsPrizeClaimed { get; init; }

    /// <summary>Whether the player had done the mission before the card showed it.</summary>
    public bool IsDoneAlready { get; init; }

    /// <summary>Whether the player gets the reward without a click.</summary>
    public bool IsAutoGetReward { get; init; }
}
