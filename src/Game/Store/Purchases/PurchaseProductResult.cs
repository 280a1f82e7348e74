namespace Tidemark.Game;

/// <summary>How a purchase ended.</summary>
/// <param name="ResultCode">The end itself.</param>
/// <param name="ProductId">What was to be bought.</param>
/// <param name="EnginePurchaseEventArgs">The store's own record; none unless the store has worked on the purchase.</param>
public sealed record PurchaseProductResult(PurchaseProductResultCode ResultCode, string ProductId, object? EnginePurchaseEventArgs = null)
{
    public bool IsSucceeded => ResultCode is PurchaseProductResultCode.Ok or PurchaseProductResultCode.ProductAlreadyOwned;
    public bool IsDeffered => ResultCode == PurchaseProductResultCode.Deferred;

    public override string ToString() => $"PurchaseProductResult: ProductId = '{ProductId}', IsSucceeded = {IsSucceeded}, ResultCode = {ResultCode}";
}
