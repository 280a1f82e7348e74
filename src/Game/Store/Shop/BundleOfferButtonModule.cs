namespace Tidemark.Game;

/// <summary>Shows on the HUD an offer that ends soon, and how soon.</summary>
public sealed class BundleOfferButtonModule : LoomButtonModule
{
    private const float HidingTime = 1;                 // seconds, like the next
    private const float LookTime = 0.2f;

    [Authored] private Text _timerText = null!;
    [Authored] private Group _canvasGroup = null!;
    [Authored] private SceneObject _root = null!;
    [Authored] private Image _picture = null!;

    public void Show(bool isShown) => _root.SetActive(isShown);

    protected override void OnEnabled() => StartRoutine(CountDown());

    private IEnumerator<Wait> CountDown()
    {
        var (save, shown) = (GameSaveData.Current, "");
        do
        {
            while (save.IapOfferType is { Length: > 0 } offer && save.IapOfferTime - World.Clock.UtcNow is { Ticks: > 0 } left)
            {
                if (shown != offer)
                    ShowPicture(shown = offer);
                Helpers.SetLongTimerText(_timerText, left);
                yield return Wait.UnscaledSeconds(LookTime);
            }
            _canvasGroup.HideCanvasGroup();
            shown = "";
            yield return Wait.Seconds(HidingTime);
        }
        // The next mission may have brought another one by now.
        while (!string.IsNullOrEmpty(save.IapOfferType) && save.IapOfferTime > World.Clock.UtcNow);
        Show(false);
    }

    private void ShowPicture(string offer)
    {
        var bundle = IapProductIds.BundleTypeByIapProductId(offer);
        _picture.Sprite = World.Content.Find<Sprite>(bundle > IAPStoreBundleType.StarterPack ? bundle.ToString() : offer);
        _canvasGroup.ShowCanvasGroup();
    }
}
