namespace Tidemark.Game;

/// <summary>Finds out to which request an answer of the store belongs.</summary>
internal sealed class IapServiceStoreController(IPlatformStore store, EngineIapConfig config) : IPlatformStoreListener
{
    private readonly HashSet<string> _deferred = [];            // purchases of this run whose payment is still on its way
    private PurchaseProductOperation? _purchase;
    private RestorePurchasesOperation? _restore;

    public bool IsReady { get; private set; }

    /// <summary>Null until the store is ready.</summary>
    public IReadOnlyList<StoreProduct>? Products { get; private set; }

    private bool IsBusy => _purchase is not null || _restore is not null;

    public void Purchase(PurchaseProductOperation operation)
    {
        if (IsBusy)
        {
            operation.Complete(PurchaseProductResultCode.ConcurentOperationDenied);
            return;
        }
        _purchase = operation;
        store.Purchase(operation.Product);
    }

    public void Restore(RestorePurchasesOperation operation)
    {
        if (IsBusy)
        {
            operation.Complete(RestorePurchasesResultCode.ConcurentOperationDenied);
            return;
        }
        if (!store.CanRestore)
        {
            operation.Complete(RestorePurchasesResultCode.NotSupported);
            return;
        }
        _restore = operation;
        store.Restore(OnRestored);
    }

    public void OnInitialized(IReadOnlyList<StoreProduct> products) => (Products, IsReady) = (products, true);

    public void OnInitializeFailed(string reason)
    {
        IsReady = false;
        Log.Warning($"The store cannot be used: {reason}");
    }

    public PurchaseAnswer ProcessPurchase(StorePurchase purchase)
    {
        if (_restore is not null)
        {
            if (purchase.IsPaymentPending)
                return PurchaseAnswer.Pending;
            _restore.AddProduct(purchase.Product);
            // A consumable product cannot be restored, so it is handed over like any other purchase.
            if (purchase.Product.Type != ProductType.Consumable)
                return PurchaseAnswer.Complete;
        }
        // The player has this purchase already, but the store did not get our answer.
        if (config.Journal?.Contains(purchase.TransactionId) == true)
            return PurchaseAnswer.Complete;
        if (_purchase?.IsMatchedWithProduct(purchase.Product) == true)
            return Finish(purchase);
        if (purchase.IsPaymentPending)
            return PurchaseAnswer.Pending;
        if (config.ProcessUnfinishedTransactions)
        {
            var left = new PurchaseProductOperation(purchase.Product, new PurchaseProductOptions { ProductId = purchase.Product.Id })
            {
                EnginePurchaseEventArgs = purchase,
                IsUnfinishedTransaction = true,
                WasDeferred = _deferred.Remove(purchase.TransactionId),
            };
            left.Complete(PurchaseProductResultCode.Ok);
            config.Journal?.Add(purchase);
        }
        return PurchaseAnswer.Complete;
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        if (_restore is not null)
        {
            if (reason == PurchaseFailureReason.DuplicateTransaction)
                _restore.AddProduct(product);
            return;
        }
        var code = reason switch
        {
            PurchaseFailureReason.ProductUnavailable => PurchaseProductResultCode.ProductUnavailable,
            PurchaseFailureReason.UserCancelled => PurchaseProductResultCode.UserCancelled,
            PurchaseFailureReason.DuplicateTransaction => PurchaseProductResultCode.ProductAlreadyOwned,
            _ => PurchaseProductResultCode.Failed,
        };
        if (_purchase?.IsMatchedWithProduct(product) == true)
            TakePurchase().Complete(code);
        else if (config.ProcessUnfinishedTransactions)
            new PurchaseProductOperation(product, new PurchaseProductOptions { ProductId = product.Id }).Complete(code);
    }

    private PurchaseAnswer Finish(StorePurchase purchase)
    {
        var operation = TakePurchase();
        operation.EnginePurchaseEventArgs = purchase;
        if (purchase.IsPaymentPending)
        {
            _deferred.Add(purchase.TransactionId);
            operation.Complete(PurchaseProductResultCode.Deferred);
            return PurchaseAnswer.Pending;
        }
        operation.Complete(PurchaseProductResultCode.Ok);
        config.Journal?.Add(purchase);
        return PurchaseAnswer.Complete;
    }

    /// <summary>Ends the purchase before its listeners are told, as one of them may begin another.</summary>
    private PurchaseProductOperation TakePurchase()
    {
        var operation = _purchase!;
        _purchase = null;
        return operation;
    }

    private void OnRestored(bool isSucceeded)
    {
        if (_restore is not { } operation)
            return;
        _restore = null;
        if (isSucceeded)
        {
            foreach (var product in Products!)
            {
                if (product is { IsOwned: true, Type: not ProductType.Consumable })
                    operation.AddProduct(product);
            }
        }
        operation.Complete(isSucceeded ? RestorePurchasesResultCode.Ok : RestorePurchasesResultCode.Failed);
    }
}
