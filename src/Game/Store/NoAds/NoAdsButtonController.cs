namespace Tidemark.Game;

/// <summary>Decides when the HUD shows the button that offers a game without adverts.</summary>
public sealed class NoAdsButtonController : Component
{
    private const float PopDelay = 0.45f;               // seconds

    private Routine? _waiting;
    private bool _isListening;

    public static bool IsNoAdsButtonEnabled
    {
        get
        {
            var settings = GameSettings.Instance.IapSettings;
            return settings.IsNoAdsAvailable && !Zephkit.Current.Core.IsPremium && ZephkitApp.purchasesEnabled && RateAppScreen.HasImpressions
                && (settings.IsNoAdsAvailableWithActiveVip || !IapServiceHelper.HasAnySubscription());
        }
    }

    public static bool IsNoAdsProductPurchased(PurchaseProductResult result) => result.IsSucceeded && GameSettings.Instance.IsProductRemoveAds(result.ProductId);

    public void UpdateView() => SceneObject.SetActive(IsNoAdsButtonEnabled);

    protected override void OnCreated()
    {
        SceneObject.SetActive(false);
        GetComponent<Group>()!.HideCanvasGroup(animated: false);
        // The HUD runs this routine, as the button itself is off until the routine shows it.
        _waiting = GameManager.Instance?.HudManager.StartRoutine(Initialize());
    }

    protected override void OnDestroyed()
    {
        _waiting?.Stop();
        if (!_isListening)
            return;
        IapService.Instance.PurchaseProductComplete -= OnPurchaseComplete;
        IapService.Instance.RestorePurchasesComplete -= OnRestoreComplete;
    }

    private IEnumerator<Wait> Initialize()
    {
        yield return Wait.Until(static () => Zephkit.Current.Core.IsInitialized && IapService.Instance.IsReady && GameSaveData.Instance is { IsStoreAvailable: true });
        // The button waits for a level that has a store button.
        yield return Wait.Until(static () => GameSession.Instance is { IsRunning: true, Settings.HideStoreButton: false });
        UpdateView();
        GetComponent<Group>()!.ShowCanvasGroup(PopDelay);
        _isListening = true;
        IapService.Instance.PurchaseProductComplete += OnPurchaseComplete;
        IapService.Instance.RestorePurchasesComplete += OnRestoreComplete;
    }

    private void OnPurchaseComplete(PurchaseProductResult result)
    {
        if (IsNoAdsProductPurchased(result))
            IapServiceHelper.OpenProductContentSafety(result.ProductId, IapOperationType.Purchase);
        UpdateView();
    }

    private void OnRestoreComplete(RestorePurchasesResult result)
    {
        if (result.IsSucceeded && result.Products.Any(product => IapProductIds.IsRemoveAds(product.Id)))
            UpdateView();
    }
}
