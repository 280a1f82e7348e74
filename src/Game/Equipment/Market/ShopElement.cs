namespace Tidemark.Game;

/// <summary>A line of a shop, for one kind of goods that the player can sell.</summary>
public sealed class ShopElement : TypedFactoryProduct<ShopElementType>
{
    /// <summary>Marks goods that are sold on the market's screen.</summary>
    public const string Placement = "shop_screen_convert";

    private const float Pale = 0.5f;                // alpha of buttons and rows that do nothing now
    private const int MostCoins = 8;                // coins that fly to the HUD
    private const float Rounding = 0.001f;

    [Authored] private Image _sellIcon = null!;
    [Authored] private Image _buyIcon = null!;
    [Authored] private UIIntTextValue _sellValue = null!;
    [Authored] private UIIntTextValue _buyValue = null!;
    [Authored] private LocalizedTextModule _keptNote = null!;
    [Authored] private SceneObject _arrow = null!;
    [Authored] private SceneObject _cross = null!;
    [Authored] private LoomButton _button = null!;
    [Authored] private Group _price = null!;        // pales while the chosen goods bring no coin
    [Authored] private Slider _slider = null!;      // from 0 to 1
    [Authored] private Group _group = null!;        // pales when the line sells nothing more

    private ResourceType _moneyType = ResourceType.None;
    private ShopRate _rate;
    private int _valueToSell;
    private int _kept;

    public event Action<ShopElement>? ResourceWasSold;

    /// <summary>What is sold.</summary>
    public ResourceType ResourceType { get; private set; } = ResourceType.None;

    /// <summary>Whether a cross takes the arrow's place while nothing is chosen.</summary>
    public bool IsCrossEnable { get; private set; }

    /// <summary>Whether the line sells nothing more.</summary>
    public bool IsSold { get; private set; }

    /// <summary>How much the slider chooses.</summary>
    public int ValueToSell => (int)(_slider.Value * _valueToSell + Rounding);

    /// <summary>The share that the slider proposes: all but what missions and planned buildings need.</summary>
    private float UsualShare => _valueToSell > 0 ? Math.Max(0, _valueToSell - _kept) / (float)_valueToSell : 0;

    public int MoneyToAdd => _rate.GetMoney(ValueToSell);

    /// <param name="value">How much of the goods there is to sell.</param>
    /// <param name="moneyType">What the shop pays with.</param>
    /// <param name="parent">The object below which the line appears; null for the factory.</param>
    public static ShopElement Create(
        ShopElementType type, ResourceType resourceType, int value, ResourceType moneyType, ShopRate rate, Transform? parent = null, bool isCrossEnable = false)
    {
        var element = ShopElementFactory.Instance.Create(type, parent);
        element.Initialize(resourceType, value, moneyType, rate, isCrossEnable);
        return element;
    }

    public void Sell() => Sell(sellShopAll: false);

    /// <param name="sellShopAll">Whether all lines of the shop sell at once. The caller then plays one sound for them.</param>
    public void Sell(bool sellShopAll)
    {
        if (IsSold)
            return;
        var (amount, money) = (ValueToSell, MoneyToAdd);
        // If the chosen amount brings no coin, the player keeps it.
        if (money == 0)
            amount = 0;
        if (!sellShopAll)
            Answer(amount);
        if (amount > 0)
            Exchange(amount, money);
        _valueToSell -= amount;
        _slider.Value = UsualShare;
        UpdateView();
        IsSold = _valueToSell == 0 || sellShopAll && _valueToSell <= _kept;
        _group.Alpha = IsSold ? Pale : 1;
        ResourceWasSold?.Invoke(this);
    }

    /// <summary>Takes in goods that have come while the shop is open.</summary>
    /// <param name="value">How much of the goods there is to sell now.</param>
    public void Restock(int value)
    {
        var (chosen, isUsual) = (ValueToSell, _slider.Value == UsualShare);
        _valueToSell = value;
        _kept = Provisions.Count(ResourceType);
        IsSold &= value <= _kept;
        _group.Alpha = IsSold ? Pale : 1;
        _slider.Value = isUsual || value == 0 ? UsualShare : chosen / (float)value;
        UpdateView();
    }

    protected override void OnCreated()
    {
        _button.OnClick += Sell;
        _slider.Changed += _ => UpdateView();
    }

    private void Initialize(ResourceType resourceType, int value, ResourceType moneyType, ShopRate rate, bool isCrossEnable)
    {
        (ResourceType, _valueToSell, _moneyType, _rate, IsCrossEnable, IsSold) = (resourceType, value, moneyType, rate, isCrossEnable, false);
        _kept = Provisions.Count(resourceType);
        _sellIcon.Sprite = GameSettings.Instance.GetResourceIcon(resourceType);
        _buyIcon.Sprite = GameSettings.Instance.GetResourceIcon(moneyType);
        _cross.SetActive(false);
        _group.Alpha = 1;
        _slider.Value = UsualShare;
        UpdateView();
    }

    private void UpdateView()
    {
        _sellValue.Value = ValueToSell;
        _buyValue.Value = MoneyToAdd;
        _price.Alpha = MoneyToAdd > 0 ? 1 : Pale;
        var kept = Math.Min(_kept, _valueToSell - ValueToSell);
        _keptNote.Formatter = (culture, text) => string.Format(culture, text, kept);
        _keptNote.SceneObject.SetActive(kept > 0);
        if (!IsCrossEnable)
            return;
        _cross.SetActive(ValueToSell <= 0);
        _arrow.SetActive(ValueToSell > 0);
    }

    private void Answer(int amount)
    {
        if (amount > 0)
            FeedbacksLibrary.Instance?.PlaySpendResource(ResourceType);
        else
            FeedbacksLibrary.Instance?.SimulateButtonClick();
    }

    private void Exchange(int amount, int money)
    {
        var save = GameSaveData.Current;
        save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType, amount, Placement);
        save.AddResource(ResourceStorage.PlayerStorageName, _moneyType, money, Placement, force: true);
        if (_moneyType == ResourceType.Money && HudManager.HasInstance)
            FlyingCurrencyFx.Show(new FlyingCurrencyFx.ShowOptions { Currency = Currency.Money, ParticlesCount = Math.Min(money, MostCoins), SourcePosition = _buyIcon.Transform.Position });
    }
}
