namespace Tidemark.Game;

// What the hero can buy while he stands before the stand.
public sealed partial class HomeShopPlace
{
    private const int Coins = 10;
    private const float CoinPause = 0.1f;                   // seconds

    private HomeShopPurchaseButton? _button;
    private bool _isPacking;                                // the piece is sold, but still stands there

    private void ShowButton()
    {
        if (Targets.Count == 0 || _button.IsAlive())
            return;
        if (CanBeFilled)
            _button = HomeShopPurchaseButton.Create(HomeShopPurchaseButtonType.SkipTimer, Transform, Currency.Money, 0, Skip);
        else if (!_homeShopTimer.IsActive && Price is { } price)
            _button = HomeShopPurchaseButton.Create(HomeShopPurchaseButtonType.Product, Transform, Currency.Money, price, Purchase, _product!.Type);
    }

    private void HideButton()
    {
        if (_button.IsAlive())
            _button.HideAndDestroy();
        _button = null;
    }

    private void Skip()
    {
        _container.ResetPresentationTime();
        HideButton();
    }

    private void Purchase()
    {
        if (_isPacking || !HasInteriorObject)
            return;
        _isPacking = true;
        Save.PurchaseHomeProduct(_product!.Type);
        HideButton();
        StartRoutine(Pack(_product));
    }

    private IEnumerator<Wait> Pack(HomeProduct product)
    {
        for (var i = 0; i < Coins; i++)
        {
            if (Location.Instance?.PlayerCharacter?.ResourceCollector is { } purse)
                ResourceView.Create(ResourceType.Money, purse, this);
            yield return Wait.Seconds(CoinPause);
        }
        CustomVfx.Create(CustomVfxType.FxFirePoof, Transform.Position);
        HomeProductPackResource.Create(product, isKnown: true);
        (_product, _isPacking) = (null, false);
        RefreshProduct();
    }
}
