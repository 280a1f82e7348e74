namespace Tidemark.Game;

/// <summary>How a purchase ended.</summary>
/// <param name="ResultCode">The end itself.</param>
/// <param name="ProductId">What was to be bought.</param>
/// <param name="EnginePurchaseEventArgs">The store's own record; none unless the store has worked on the purchase.</param>
public sealed record PurchaseProductResult(PurchaseProductResultCode ResultCode, string ProductId, object? EnginePurchaseEventArgs = null)
{
    /// <summary>None when the request never reached the store.</summary>
    public StoreProduct? Product { get; init; }

    /// <summary>Whether nobody in this run was waiting for it any more.</summary>
    public bool IsUnfinishedTransaction { get; init; }

    /// <summary>Whether it was bought in this run, and only its payment came late.</summary>
    public bool WasDeferred { get; init; }

    public bool IsSucceeded => ResultCode is PurchaseProductResultCode.Ok or PurchaseProductResultCode.ProductAlreadyOwned;
    public bool IsDeffered => ResultCode == PurchaseProductResultCode.Deferred;

    public override string ToString() => $"PurchaseProductResult: ProductId = '{ProductId}', IsSucceeded = {IsSucceeded}, ResultCode = {ResultCode}";
}
