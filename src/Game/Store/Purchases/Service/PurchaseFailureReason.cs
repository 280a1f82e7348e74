namespace Tidemark.Game;

/// <summary>Why a store has not sold something.</summary>
public enum PurchaseFailureReason
{
    Unknown = 0,
    ProductUnavailable = 1,
    UserCancelled = 2,
    /// <summary>The player already owns the product.</summary>
    DuplicateTransaction = 3,
}
