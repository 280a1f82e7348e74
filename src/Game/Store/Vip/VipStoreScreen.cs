using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>Sells the subscriptions and shows what they bring.</summary>
public sealed class VipStoreScreen : PopupScreen<VipStoreScreen, VipStoreScreen.Parameters, object>
{
    private const float CardTime = 0.2f;
    private const float CardStep = 0.1f;                // seconds from one card to the next

    private static readonly (string Id, string TimeKey, float FlareDelay)[] Subscriptions =
        [(IapProductIds.VipWeek, "week_key", 0.2f), (IapProductIds.VipMonth, "month_key", 0.5f), (IapProductIds.VipYear, "year_key", 0.8f)];

    [Authored] private List<StoreScreenVipSubscribe> _cards = [];
    [Authored] private LoomButton _restoreButton = null!;
    [Authored] private LocalizedTextModule _ticketsText = null!;
    [Authored] private LocalizedTextModule _bagsText = null!;
    [Authored] private LocalizedTextModule _memberText = null!;
    [Authored] private CharacterAnimator _playerAnimator = null!;

    protected override bool PausesGame => true;

    public void OnRestorePurchasesButtonClicked() => IapServiceHelper.RestorePurchases(null);

    protected override void OnCreated()
    {
        _restoreButton.OnClick += OnRestorePurchasesButtonClicked;
        _ticketsText.Formatter = static (culture, text) => Fill(culture, text, $"<color=#fef000>{GameSettings.Instance.VipDailyTickets}</color>");
        _bagsText.Formatter = static (culture, text) => Fill(culture, text, $"<color=#fef000>+{GameSettings.Instance.AdditionalBackpackSize}</color>");
        IapService.Instance.PurchaseProductComplete += OnPurchaseProductComplete;
        foreach (var card in _cards)
            card.Completed += ShowMembership;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        IapService.Instance.PurchaseProductComplete -= OnPurchaseProductComplete;
    }

    protected override void OnLoaded(Parameters parameters)
    {
        var source = string.IsNullOrEmpty(parameters.OfferSource) ? "not_specified" : parameters.OfferSource;
        var kind = source == "iap_store_button" ? "iap_store_offer" : "iap_offer";
        base.OnLoaded(parameters);
        for (var i = 0; i < Math.Min(_cards.Count, Subscriptions.Length); i++)
        {
            var (id, timeKey, flareDelay) = Subscriptions[i];
            _cards[i].Initialize(id, timeKey, flareDelay, source, $"{kind}_pressed", $"{kind}_taken");
            _cards[i].Transform.LocalScale = Vector3.Zero;
            _cards[i].Transform.ScaleTo(1, CardTime).SetDelay((i + 2) * CardStep).SetEase(Ease.OutBack).SetId(this).SetUnscaled();
        }
        ShowMembership();
        _playerAnimator.DoCharacterAction(CharacterAction.WalkingSword);
        GameSaveData.Current.VipOfferWasShown();
    }

    private void ShowMembership()
    {
        var end = IapServiceHelper.SubscriptionExpirationTime.ToLocalTime();
        _memberText.Formatter = (culture, text) => Fill(culture, text, end.ToString("D", culture));
        _memberText.SceneObject.SetActive(IapServiceHelper.HasAnySubscription());
        // A subscription that would not prolong the present one is hidden, or the player would watch its videos in vain.
        foreach (var card in _cards)
            card.SceneObject.SetActive(IapServiceHelper.Prolongs(card.ProductId));
    }

    private static string Fill(CultureInfo culture, string text, string value) => string.Format(culture, text, value);

    private void OnPurchaseProductComplete(PurchaseProductResult result)
    {
        if (!result.IsSucceeded || !IapProductIds.IsSubscription(result.ProductId))
            return;
        SubscriptionHandler.Instance?.GetDailyVipRewards();
        Close(null);
    }

    /// <param name="OfferSource">What has opened the screen, for the statistics.</param>
    public sealed record Parameters(string OfferSource);
}
