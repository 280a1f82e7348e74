namespace Tidemark.Game;

/// <summary>Stands beside a button and knows whether a press costs anything. A key presses such a button only after the player has seen the price.</summary>
public interface IPrice
{
    /// <summary>Seconds for which a new price is too new to be meant: the press was for what stood there before.</summary>
    const float DoublePress = 0.3f;

    /// <summary>Whether a press takes no coins, goods or tickets from the player.</summary>
    bool IsFree { get; }
}
