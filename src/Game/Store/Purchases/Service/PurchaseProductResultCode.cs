namespace Tidemark.Game;

/// <summary>How a purchase ended.</summary>
public enum PurchaseProductResultCode
{
    None = 0,
    Ok = 1,
    Failed = 2,
    /// <summary>The payment is still on its way.</summary>
    Deferred = 3,
    NotSupported = 4,
    ServiceNotReady = 5,
    ConcurentOperationDenied = 6,
    ProductNotRegistered = 7,
    ProductUnavailable = 8,
    ProductAlreadyOwned = 9,
    UserCancelled = 10,
}
