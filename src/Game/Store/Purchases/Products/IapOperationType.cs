namespace Tidemark.Game;

/// <summary>Why a product is handed over.</summary>
public enum IapOperationType
{
    Purchase = 0,
    Restore = 1,
    /// <summary>The product comes late, such as after a late payment.</summary>
    UncompletedTransaction = 2,
}
