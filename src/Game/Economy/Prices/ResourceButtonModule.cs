using System.Globalization;

namespace Tidemark.Game;

/// <summary>A price in goods on a button. A click takes it from the backpack or tells how much is missing.</summary>
public sealed class ResourceButtonModule : LoomButtonModule, IPrice
{
    [Authored] private Text _priceText = null!;
    [Authored] private Image _priceIcon = null!;
    [Authored] private SceneObject? _delta;                         // what belongs to the price and goes with it
    [Authored] private bool _useNotEnoughPriceColor;                // the colour follows the backpack
    [Authored] private Color _defaultPriceColor = Color.White;
    [Authored] private Color _notEnoughPriceColor = Color.White;

    private ResourceType _resourceType = ResourceType.None;
    private int _amount;
    private string _placement = "";

    /// <summary>Raised with whether the player can pay, when the price or his goods have changed.</summary>
    public event Action<bool>? PriceUpdated;

    /// <summary>Raised when the price is paid, or there was none.</summary>
    public event Action? SuccessPurchase;

    /// <summary>Raised with the missing amount when the player cannot pay.</summary>
    public event Action<int>? NotEnough;

    /// <summary>Asked at each press: a thing that is not for sale takes nothing. If null, everything is for sale.</summary>
    public Func<bool>? IsForSale { get; set; }

    /// <summary>How much of the goods is kept for something else.</summary>
    public int Reserve { get; set; }

    public bool IsFree => !IsPriceEnabled;

    private bool IsPriceEnabled => _amount > 0 && _resourceType != ResourceType.None;

    private static ResourceStorageContainer Backpack => GameSaveData.Current.Backpack;

    /// <param name="placement">What the goods are spent on, for the reports.</param>
    public void Initialize(ResourceType type, int amount, string placement)
    {
        (_resourceType, _amount, _placement) = (type, amount, placement);
        _priceText.SceneObject.SetActive(IsPriceEnabled);
        _priceIcon.SceneObject.SetActive(IsPriceEnabled);
        _delta?.SetActive(IsPriceEnabled);
        if (IsPriceEnabled)
        {
            _priceText.Value = amount.ToString(CultureInfo.InvariantCulture);
            _priceIcon.Sprite = GameSettings.Instance.GetResourceIcon(type);
        }
        UpdateView();
    }

    public void UpdateView()
    {
        var canPay = !IsPriceEnabled || GetMissing() <= 0;
        _priceText.Color = canPay ? _defaultPriceColor : _notEnoughPriceColor;
        PriceUpdated?.Invoke(canPay);
    }

    protected override void OnEnabled()
    {
        Button?.OnClick += OnClick;
        if (_useNotEnoughPriceColor)
            Backpack.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDisabled()
    {
        Button?.OnClick -= OnClick;
        if (_useNotEnoughPriceColor)
            Backpack.ResourceUpdated -= OnResourceUpdated;
    }

    private void OnClick()
    {
        if (IsForSale?.Invoke() == false)
            return;
        if (IsPriceEnabled)
        {
            if (GetMissing() is > 0 and var missing)
            {
                NotEnough?.Invoke(missing);
                return;
            }
            GameSaveData.Current.RemoveResource(ResourceStorage.PlayerStorageName, _resourceType, _amount, _placement);
        }
        SuccessPurchase?.Invoke();
    }

    private int GetMissing() => _amount + Reserve - Backpack.GetResource(_resourceType);

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == _resourceType)
            UpdateView();
    }
}
