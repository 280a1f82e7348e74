namespace Tidemark.Game;

/// <summary>What the player is told about a purchase.</summary>
[Flags]
public enum PurchaseProductOperationAlerts
{
    None = 0,
    InProgress = 1,
    Success = 2,
    Failed = 4,
    Deferred = 8,

    /// <summary>All but <see cref="Deferred"/>.</summary>
    All = InProgress | Success | Failed,
}
