namespace Tidemark.Game;

/// <summary>Something that the player is given.</summary>
public interface IReward
{
    Sprite? Sprite { get; }

    /// <summary>The amount as a card shows it.</summary>
    string Text { get; }

    int Amount { get; }

    /// <summary>Lets the reward jump out of the source, for the player to collect.</summary>
    void Give(Transform rewardSource, string rewardPlacement);
}
