namespace Tidemark.Game;

/// <summary>Why a product is handed over.</summary>
public enum IapOperationType
{
    Purchase = 0,
    Restore = 1,
    /// <summary>An earlier run was interrupted before it could hand over the product.</summary>
    UncompletedTransaction = 2,
}
