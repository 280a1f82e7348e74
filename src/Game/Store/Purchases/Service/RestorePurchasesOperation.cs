namespace Tidemark.Game;

/// <summary>One attempt to restore the player's purchases. It ends with a message that tells him how it went.</summary>
internal sealed class RestorePurchasesOperation(RestorePurchasesOptions options)
{
    private readonly HashSet<StoreProduct> _products = [];

    /// <summary>Asks the player to wait until the store has answered.</summary>
    public StoreWait? Wait { get; set; }

    public void AddProduct(StoreProduct product) => _products.Add(product);

    public void Complete(RestorePurchasesResultCode code)
    {
        Wait?.End();
        var result = new RestorePurchasesResult(code, [.. _products]);
        var callback = options.Callback;
        options.Callback = null;
        IapServiceSupport.CallSafely(callback, result);
        IapService.Instance.InvokeRestorePurchasesComplete(result);
        ShowMessage(result);
    }

    private void ShowMessage(RestorePurchasesResult result)
    {
        if (!result.IsSucceeded)
        {
            if (options.IsFailedAlertEnabled)
                IapServiceSupport.ShowMessage(EngineIapConfig.FailedToRestoreMessage, "iap_restore_failed");
        }
        else if (result.Products.Length > 0)
        {
            if (options.IsSuccessAlertEnabled)
                IapServiceSupport.ShowMessage(EngineIapConfig.SuccessfullyRestoredMessage, "iap_restore_succeeded");
        }
        else if (options.IsNothingToRestoreAlertEnabled)
        {
            IapServiceSupport.ShowMessage(EngineIapConfig.NothingToRestoreMessage, "iap_nothing_to_restore");
        }
    }
}
