namespace Tidemark.Game;

/// <summary>What the game tells a store that has reported a purchase.</summary>
public enum PurchaseAnswer
{
    /// <summary>The game is done with the purchase, and the store can close it.</summary>
    Complete = 0,
    /// <summary>The payment is still on its way. The store shall report the purchase again.</summary>
    Pending = 1,
}
