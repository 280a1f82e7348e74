namespace Tidemark.Game;

/// <summary>How the restoring of purchases ended.</summary>
/// <param name="Products">Empty when there was nothing to restore.</param>
public sealed record RestorePurchasesResult(RestorePurchasesResultCode ResultCode, params StoreProduct[] Products)
{
    public bool IsSucceeded => ResultCode == RestorePurchasesResultCode.Ok;

    public override string ToString() =>
        $"RestorePurchasesResult: IsSucceeded = {IsSucceeded}, ResultCode = {ResultCode}, Restored products ({Products.Length}):{string.Concat(Products.Select(product => $"\n\t{product.Id}"))}";
}
