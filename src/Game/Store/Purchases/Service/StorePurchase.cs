namespace Tidemark.Game;

/// <summary>A purchase as a store reports it.</summary>
/// <param name="TransactionId">Stays the same when the store reports the purchase again.</param>
/// <param name="IsPaymentPending">Whether the money is still on its way.</param>
public sealed record StorePurchase(StoreProduct Product, string TransactionId, bool IsPaymentPending = false);
