namespace Tidemark.Game;

/// <summary>How a purchase ended.</summary>
/// <param name="ResultCode">Whether the product was bought, or why not.</param>
/// <param name="EnginePurchaseEventArgs">The store's own record of the purchase; null if the store has not sold anything.</param>
public sealed record PurchaseProductResult(PurchaseProductResultCode ResultCode, string ProductId, object? EnginePurchaseEventArgs = null)
{
    /// <summary>The product; null if the store was not ready or does not know it.</summary>
    public StoreProduct? Product { get; init; }

    /// <summary>Whether the purchase was left over from earlier. Its payment came late, or the game was closed before the store answered.</summary>
    public bool IsUnfinishedTransaction { get; init; }

    /// <summary>Whether the player has bought the product since he started the game, and only the payment came late.</summary>
    public bool WasDeferred { get; init; }

    public bool IsSucceeded => ResultCode is PurchaseProductResultCode.Ok or PurchaseProductResultCode.ProductAlreadyOwned;
    public bool IsDeffered => ResultCode == PurchaseProductResultCode.Deferred;

    public override string ToString() => $"PurchaseProductResult: ProductId = '{ProductId}', IsSucceeded = {IsSucceeded}, ResultCode = {ResultCode}";
}
