namespace Tidemark.Game;

/// <summary>The purchase of a product, from the request to the result.</summary>
internal sealed class PurchaseProductOperation(StoreProduct product, PurchaseProductOptions options)
{
    private readonly PurchaseProductOptions _options = options ?? throw new ArgumentNullException(nameof(options));

    public StoreProduct Product { get; } = product ?? throw new ArgumentNullException(nameof(product));
    public StorePurchase? EnginePurchaseEventArgs { get; set; }
    public bool IsUnfinishedTransaction { get; init; }
    public bool WasDeferred { get; init; }

    /// <summary>Asks the player to wait; null if he need not.</summary>
    public StoreWait? Wait { get; set; }

    public bool IsMatchedWithProduct(StoreProduct? product) => product?.Id == Product.Id;

    public void Complete(PurchaseProductResultCode code)
    {
        Wait?.End();
        var result = new PurchaseProductResult(code, Product.Id, EnginePurchaseEventArgs)
        {
            Product = Product,
            IsUnfinishedTransaction = IsUnfinishedTransaction,
            WasDeferred = WasDeferred,
        };
        var callback = _options.Callback;
        _options.Callback = null;
        IapServiceSupport.CallSafely(callback, result);
        IapService.Instance.InvokePurchaseProductComplete(result);
        ShowMessage(result);
    }

    private void ShowMessage(PurchaseProductResult result)
    {
        if (result.IsSucceeded)
        {
            if (_options.IsSuccessAlertEnabled)
                IapServiceSupport.ShowMessage(EngineIapConfig.PurchaseSucceededMessage, "iap_purchase_succeeded");
        }
        else if (result.IsDeffered)
        {
            if (_options.IsDeferredAlertEnabled)
                IapServiceSupport.ShowMessage(EngineIapConfig.PurchaseDeferredMessage, "iap_purchase_deferred");
        }
        else if (_options.IsFailedAlertEnabled)
        {
            IapServiceSupport.ShowMessage(EngineIapConfig.FailedToPurchaseMessage, "iap_purchase_failed");
        }
    }
}
