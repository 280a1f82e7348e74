namespace Tidemark.Game;

/// <summary>Knows whether a press on the button beside it costs the player anything.</summary>
public interface IPrice
{
    /// <summary>Seconds for which a new price cannot be paid. Otherwise a double-click could pay the old price and then the new one.</summary>
    const float DoublePress = 0.3f;

    /// <summary>Seconds after which the player has read a price.</summary>
    const float Reading = 1.5f;

    /// <summary>Whether a press takes no coins, goods or tickets from the player.</summary>
    bool IsFree { get; }
}
