namespace Tidemark.Game;

/// <summary>How the restoring of purchases ended.</summary>
public enum RestorePurchasesResultCode
{
    None = 0,
    Ok = 1,
    Failed = 2,
    NotSupported = 3,
    ServiceNotReady = 4,
    ConcurentOperationDenied = 5,
    UserCancelled = 6,
}
