namespace Tidemark.Game;

/// <summary>Stands beside a button and knows whether a press costs anything. A key presses such a button only after the player has seen the price.</summary>
public interface IPrice
{
    /// <summary>Seconds. A press so soon after a price has changed does not pay the new price: it was meant for what stood there before.</summary>
    const float DoublePress = 0.3f;

    /// <summary>Seconds after which the player has read a price.</summary>
    const float Reading = 1.5f;

    /// <summary>Whether a press takes no coins, goods or tickets from the player.</summary>
    bool IsFree { get; }
}
