namespace Tidemark.Game;

/// <summary>Shows on the HUD an offer that ends soon, and how soon.</summary>
public sealed class BundleOfferButtonModule : LoomButtonModule
{
    private const float HidingTime = 1;                 // seconds
    private const float LookTime = 0.2f;                // seconds between two looks at the clock

    [Authored] private Text _timerText = null!;
    [Authored] private Group _canvasGroup = null!;
    [Authored] private SceneObject _root = null!;
    [Authored] private Image _picture = null!;
    [Authored] private ValueLabel _sale = null!;

    public void Show(bool isShown) => _root.SetActive(isShown);

    protected override void OnEnabled() => StartRoutine(CountDown());

    private IEnumerator<Wait> CountDown()
    {
        var save = GameSaveData.Current;
        do
        {
            // The next offer waits until this one has faded, or the clock would seem to jump up.
            var (offer, end) = (save.IapOfferType, save.IapOfferTime);
            if (MissionOffers.IsRunning)
                Present(offer!);
            while (MissionOffers.IsRunning && (save.IapOfferType, save.IapOfferTime) == (offer, end))
            {
                Helpers.SetLongTimerText(_timerText, end - World.Clock.UtcNow);
                yield return Wait.UnscaledSeconds(LookTime);
            }
            _canvasGroup.HideCanvasGroup();
            yield return Wait.Seconds(HidingTime);
        }
        while (MissionOffers.IsRunning);
        Show(false);
    }

    private void Present(string offer)
    {
        var (bundle, store) = (IapProductIds.BundleTypeByIapProductId(offer), GameSettings.Instance.IAPStoreSettings);
        _picture.Sprite = World.Content.Find<Sprite>(bundle > IAPStoreBundleType.StarterPack ? bundle.ToString() : offer);
        var sale = store.GetSaleValue(offer);
        _sale.SceneObject.SetActive(sale > 0);
        _sale.Initialize(-sale, default);
        _canvasGroup.ShowCanvasGroup();
    }
}
