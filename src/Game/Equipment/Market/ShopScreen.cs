namespace Tidemark.Game;

/// <summary>The market, which buys goods from the player.</summary>
public sealed class ShopScreen : PopupScreen<ShopScreen, ShopScreen.Parameters, object>, IGameplayScreen
{
    public const string CloseButtonId = "ShopScreen.CloseButtonId";

    private const float SoldOutTime = 0.5f;         // seconds from the last sale to closing

    [Authored] private LoomButton _sellAll = null!;
    [Authored] private UIIntTextValue _total = null!;       // the coins for all that is chosen
    [Authored] private LocalizedTextModule _captureText = null!;
    [Authored] private SceneObject _whiteMarketInfo = null!;
    [Authored] private SceneObject _blackMarketInfo = null!;
    [Authored] private SceneObject _emptyNote = null!;

    private readonly List<ShopElement> _shopElements = [];
    private Parameters _parameters = new();
    private bool _closeWasCalled;

    public void Close() => Close(null);

    protected override void OnLoaded(Parameters parameters)
    {
        _parameters = parameters;
        var keys = LocalizationDynamicKeys.Instance;
        _captureText.Key = (parameters.IsBlackMarket ? keys?.BlackMarketKey : keys?.SellItemsKey) ?? "";
        _blackMarketInfo.SetActive(parameters.IsBlackMarket);
        _whiteMarketInfo.SetActive(!parameters.IsBlackMarket);
        foreach (var rate in GameSettings.Instance.GetResourceExchangeRates())
            Offer(rate);
        ShowWhetherEmpty();
        _sellAll.OnClick += SellAll;
        GameSaveData.Current.Backpack.ResourceUpdated += OnResourceUpdated;
        base.OnLoaded(parameters);
    }

    protected override void Close(object? result)
    {
        if (_closeWasCalled)
            return;
        _closeWasCalled = true;
        foreach (var element in _shopElements)
            element.ResourceWasSold -= OnResourceWasSold;
        AdsService.ShowInterstitial("ad_interstitial_shop_screen_out", () =>
        {
            World.Tweens.Kill(CloseButtonId);
            base.Close(null);
        });
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var total = CountCoins();
        _sellAll.SetUseful(total > 0);
        if (_total.Value != total)
            _total.Value = total;
    }

    protected override void OnDestroyed()
    {
        GameSaveData.Current.Backpack.ResourceUpdated -= OnResourceUpdated;
        World.Tweens.Kill(CloseButtonId);
        base.OnDestroyed();
    }

    private void Offer(ResourceExchangeRate rate)
    {
        var value = GetValue(rate);
        if (value <= 0 && !_parameters.ShowNotEnoughResource)
            return;
        var price = new ShopRate(rate.Price, rate.Count, _parameters.IsBlackMarket ? GameSettings.Instance.BlackMarketFactor : 1);
        var element = ShopElement.Create(ShopElementType.ResourceShop, rate.Type, value, ResourceType.Money, price);
        element.ResourceWasSold += OnResourceWasSold;
        _shopElements.Add(element);
    }

    private int GetValue(ResourceExchangeRate rate)
    {
        var held = GameSaveData.Current.GetResource(ResourceStorage.PlayerStorageName, rate.Type);
        return _parameters.ShowNotEnoughResource ? held : held / rate.Count * rate.Count;
    }

    private void ShowWhetherEmpty()
    {
        _emptyNote.SetActive(_shopElements.Count == 0);
        _sellAll.SceneObject.SetActive(_shopElements.Count > 0);
    }

    /// <summary>Goods may come in while the shop is open: a hero who stands between a tree and the counter goes on felling.</summary>
    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (amount <= previousAmount || GameSettings.Instance.GetResourceExchangeRate(type) is not { } rate)
            return;
        if (_shopElements.Find(element => element.ResourceType == type) is { } line)
            line.Restock(GetValue(rate));
        else
            Offer(rate);
        ShowWhetherEmpty();
    }

    private void OnResourceWasSold(ShopElement element) => CloseIfSoldOut();

    private int CountCoins()
    {
        var coins = 0;
        foreach (var element in _shopElements)
            coins += element.MoneyToAdd;
        return coins;
    }

    private void SellAll()
    {
        if (CountCoins() > 0)
            FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType.Money);
        else
            FeedbacksLibrary.Instance?.SimulateButtonClick();
        foreach (var element in _shopElements)
            element.Sell(sellShopAll: true);
        CloseIfSoldOut();
    }

    private void CloseIfSoldOut()
    {
        if (!_shopElements.TrueForAll(element => element.IsSold))
            return;
        World.Tweens.Kill(CloseButtonId);
        World.Tweens.Sequence().AppendInterval(SoldOutTime).AppendCallback(Close).SetUnscaled().SetId(CloseButtonId);
    }

    /// <param name="IsBlackMarket">Whether the trader pays less.</param>
    /// <param name="ShowNotEnoughResource">Whether the shop also lists goods of which the player has less than a batch.</param>
    public sealed record Parameters(bool IsBlackMarket = false, bool ShowNotEnoughResource = false);
}
