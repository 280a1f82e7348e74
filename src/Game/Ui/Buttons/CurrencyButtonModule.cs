namespace Tidemark.Game;

/// <summary>A price in coins or another currency of the wallet.</summary>
public sealed class CurrencyButtonModule : PriceButtonModule
{
    [Authored] private bool _isAutoCharge = true;               // whether a click takes the money; otherwise the listener of SuccessPurchase does
    [Authored] private bool _isOneTimePurchase = true;          // whether the player can buy only once until Init is called again
    [Authored] private Image? _icon;
    [Authored] private UIIntTextValue? _costFormattedValue;
    [Authored] private Text? _costText;
    [Authored] private string _placement = "";                  // what the money was spent on, for the reports

    private int _boundCurrency;
    private int _cost;
    private bool _bought;
    private bool _isCostHidden;
    private bool _choosesIcon;

    public override bool IsFree => _cost <= 0;

    protected override bool CanBeBought => !(_isOneTimePurchase && _bought);

    /// <summary>Gives the button a price, and lets the player buy again.</summary>
    /// <param name="currencyIdx">A <see cref="Currency"/>.</param>
    public void Init(int currencyIdx, int cost)
    {
        NotePrice(isNew: (currencyIdx, cost) != (_boundCurrency, _cost));
        (_boundCurrency, _cost, _bought) = (currencyIdx, cost, false);
        // The button chooses the icon only if the content has not chosen one.
        _choosesIcon |= _icon is { Sprite: null };
        if (_choosesIcon)
            _icon!.Sprite = HudManager.Instance.GetCurrencyDefinition(currencyIdx).Icon;
        if (_costFormattedValue is not null)
            _costFormattedValue.Value = cost;
        else
            _costText?.Value = cost.ToString(System.Globalization.CultureInfo.InvariantCulture);
        // The price stays hidden until the layout knows its new width. Otherwise the player would see it jump.
        if (IsActiveAndEnabled)
            HideCostForAFrame();
    }

    protected override void OnEnabled()
    {
        if (_isCostHidden)
            ShowCost();
        base.OnEnabled();
    }

    protected override int Pay()
    {
        var save = LoomGameSaveData.Instance;
        var balance = save?.GetCurrency(_boundCurrency) ?? 0;
        if (balance < _cost)
            return _cost - balance;
        if (_isAutoCharge)
            save?.SetCurrency(_boundCurrency, balance - _cost, _placement);
        _bought = true;
        return 0;
    }

    private void HideCostForAFrame()
    {
        _isCostHidden = true;
        _costText?.SceneObject.SetActive(false);
        this.DelayedFrames(ShowCost, 1);
    }

    private void ShowCost()
    {
        _isCostHidden = false;
        _costText?.SceneObject.SetActive(true);
    }
}
