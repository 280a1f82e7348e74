namespace Tidemark.Game;

/// <summary>There is no payment on the desktop, so this store refuses to sell. Testers can let it answer like a real store.</summary>
public sealed class DesktopStore : IPlatformStore
{
    private readonly List<StorePurchase> _open = [];
    private IPlatformStoreListener? _listener;
    private List<StoreProduct> _products = [];

    public enum Answer
    {
        Refuse,
        Cancel,
        Unavailable,
        AlreadyOwned,
        Sell,
        SellTwice,
        /// <summary>The payment comes only with <see cref="Pay"/>.</summary>
        SellPending,
    }

    /// <summary>How often the store has sold something.</summary>
    public int Sold { get; private set; }

    public Answer NextAnswer { get; set; }

    /// <summary>Seconds until the store answers.</summary>
    public float Delay { get; set; }

    public bool CanRestore { get; set; } = true;

    public async void Initialize(EngineIapConfig config, IPlatformStoreListener listener)
    {
        _listener = listener;
        var owned = _products.Where(product => product.IsOwned).Select(product => product.Id).ToHashSet();
        _products = config.Products.ConvertAll(product => new StoreProduct(product.ProductId, product.ProductType) { IsOwned = owned.Contains(product.ProductId) });
        await Wait();
        if (_listener != listener)
            return;
        listener.OnInitialized(_products);
        ReportOpen();
    }

    public async void Purchase(StoreProduct product)
    {
        var (answer, listener) = (NextAnswer, _listener!);
        await Wait();
        if (answer is Answer.Sell or Answer.SellTwice or Answer.SellPending)
        {
            var purchase = new StorePurchase(product, $"{product.Id} {++Sold}", IsPaymentPending: answer == Answer.SellPending);
            _open.Add(purchase);
            Report(purchase);
            if (answer == Answer.SellTwice)
                Report(purchase);
            return;
        }
        listener.OnPurchaseFailed(product, answer switch
        {
            Answer.Cancel => PurchaseFailureReason.UserCancelled,
            Answer.Unavailable => PurchaseFailureReason.ProductUnavailable,
            Answer.AlreadyOwned => PurchaseFailureReason.DuplicateTransaction,
            _ => PurchaseFailureReason.Unknown,
        });
    }

    public async void Restore(Action<bool> answered)
    {
        await Wait();
        answered(true);
    }

    /// <summary>Pays for all open purchases.</summary>
    public void Pay()
    {
        for (var i = 0; i < _open.Count; i++)
            _open[i] = _open[i] with { IsPaymentPending = false };
        ReportOpen();
    }

    private void ReportOpen()
    {
        foreach (var purchase in _open.ToArray())
            Report(purchase);
    }

    private void Report(StorePurchase purchase)
    {
        if (_listener!.ProcessPurchase(purchase) != PurchaseAnswer.Complete)
            return;
        _open.Remove(purchase);
        if (purchase.Product.Type == ProductType.NonConsumable)
            _products.Find(product => product.Id == purchase.Product.Id)?.IsOwned = true;
    }

    // The store never answers during the call, just like a real one.
    private Task Wait() => Delay > 0 ? World.Current.Tasks.Delay(Delay) : World.Current.Tasks.NextFrame();
}
