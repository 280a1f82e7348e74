namespace Tidemark.Game;

/// <summary>Stands beside a button and knows whether a press costs anything. Keys press such a button only after the player has seen it.</summary>
public interface IPrice
{
    /// <summary>Whether a press takes no coins, goods or tickets from the player.</summary>
    bool IsFree { get; }
}
