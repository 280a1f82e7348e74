namespace Tidemark.Game;

/// <summary>What the player is told while his purchases are restored.</summary>
[Flags]
public enum RestorePurchasesOperationAlerts
{
    None = 0,
    InProgress = 1,
    Success = 2,
    Failed = 4,
    NothingToRestore = 8,
    All = InProgress | Success | Failed | NothingToRestore,
}
