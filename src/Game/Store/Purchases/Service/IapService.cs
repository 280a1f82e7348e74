namespace Tidemark.Game;

/// <summary>Buys and restores products through the store of the device.</summary>
public sealed partial class IapService
{
    private IapServiceStoreController? _controller;
    private IapServiceData? _data;

    /// <summary>Raised when the player wants to buy a product, whether or not there is a store.</summary>
    public event Action<string>? PurchaseProductIntended;

    /// <summary>Raised when a purchase begins: the store is ready and knows the product.</summary>
    public event Action<StoreProduct>? PurchaseProductStarted;

    /// <summary>Raised with the result of each purchase, even if it began before the game was last closed.</summary>
    public event Action<PurchaseProductResult>? PurchaseProductComplete;

    public event Action<RestorePurchasesResult>? RestorePurchasesComplete;

    public static IapService Instance => World.Current.State<IapService>();

    /// <summary>A publisher or a test may set another store before <see cref="Run"/>.</summary>
    public IPlatformStore Store { get; set; } = new DesktopStore();

    public bool IsRunning { get; private set; }
    public bool IsReady => _controller is { IsReady: true };

    /// <summary>Null until the store is ready.</summary>
    public IReadOnlyList<StoreProduct>? Products => _controller?.Products;

    public void Run(EngineIapConfig config)
    {
        if (IsRunning)
            return;
        IsRunning = true;
        _data = IapServiceData.LoadOrCreate();
        _controller = new IapServiceStoreController(Store, config);
        Store.Initialize(config, _controller);
    }

    public StoreProduct? GetProduct(string productId) => Products?.FirstOrDefault(product => product.Id == productId);

    public bool IsProductAvailable(string? productId) =>
        !string.IsNullOrEmpty(productId) && GetProduct(productId) is { } product && (IapServiceSupport.InAppPurchaseSimulationEnabled || product.IsAvailable);

    /// <summary>Whether the player owns the product for ever.</summary>
    public bool IsProductPurchased(string productId) => _data?.PurchasedProductIds.Contains(productId) == true;

    public void PurchaseProduct(string productId, Action<PurchaseProductResult>? callback) =>
        PurchaseProduct(new PurchaseProductOptions { ProductId = productId, Callback = callback });

    public void PurchaseProduct(PurchaseProductOptions options)
    {
        PurchaseProductIntended?.Invoke(options.ProductId);
        if (!IsReady || GetProduct(options.ProductId) is not { } product)
        {
            var code = IsReady ? PurchaseProductResultCode.ProductNotRegistered : PurchaseProductResultCode.ServiceNotReady;
            options.Callback?.Invoke(new PurchaseProductResult(code, options.ProductId));
            return;
        }
        PurchaseProductStarted?.Invoke(product);
        var operation = new PurchaseProductOperation(product, options);
        if (IapServiceSupport.InAppPurchaseSimulationEnabled)
        {
            operation.Complete(PurchaseProductResultCode.Ok);
            return;
        }
        operation.Wait = new StoreWait(options.IsInProgressAlertEnabled);
        _controller!.Purchase(operation);
    }

    public void RestorePurchases(Action<RestorePurchasesResult>? callback) => RestorePurchases(new RestorePurchasesOptions { Callback = callback });

    public void RestorePurchases(RestorePurchasesOptions options)
    {
        if (!IsReady)
        {
            options.Callback?.Invoke(new RestorePurchasesResult(RestorePurchasesResultCode.ServiceNotReady));
            return;
        }
        _controller!.Restore(new RestorePurchasesOperation(options) { Wait = new StoreWait(options.IsInProgressAlertEnabled) });
    }

    internal void InvokePurchaseProductComplete(PurchaseProductResult result)
    {
        if (result.IsSucceeded && _data?.KeepPurchasedProduct(result.Product) == true)
            _data.Save();
        PurchaseProductComplete?.Invoke(result);
    }

    internal void InvokeRestorePurchasesComplete(RestorePurchasesResult result)
    {
        if (result.IsSucceeded && _data is { } data && result.Products.Count(data.KeepPurchasedProduct) > 0)
            data.Save();
        RestorePurchasesComplete?.Invoke(result);
    }
}
