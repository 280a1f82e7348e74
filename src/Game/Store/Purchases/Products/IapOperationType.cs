namespace Tidemark.Game;

/// <summary>Why a product is handed over.</summary>
public enum IapOperationType
{
    Purchase = 0,
    Restore = 1,
    /// <summary>The product could not be handed over at once: the game ended too soon, the payment came late, or the player has changed to another save.</summary>
    UncompletedTransaction = 2,
}
