namespace Tidemark.Game;

/// <summary>What the game tells a store that has reported a purchase.</summary>
public enum PurchaseAnswer
{
    /// <summary>The player has the product; the store can close the purchase.</summary>
    Complete = 0,
    /// <summary>The store shall report the purchase again.</summary>
    Pending = 1,
}
