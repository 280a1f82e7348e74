namespace Tidemark.Game;

/// <summary>What the game tells a store that has reported a purchase.</summary>
public enum PurchaseAnswer
{
    /// <summary>The player has it; the store can close the purchase.</summary>
    Complete = 0,
    /// <summary>The store shall report it again.</summary>
    Pending = 1,
}
