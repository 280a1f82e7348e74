using System.Globalization;

namespace Tidemark.Game;

/// <summary>A price on a button, in goods from the backpack.</summary>
public sealed class ResourceButtonModule : PriceButtonModule
{
    [Authored] private Text _priceText = null!;
    [Authored] private Image _priceIcon = null!;
    [Authored] private SceneObject? _delta;                         // the gap before the price; hidden while there is no price
    [Authored] private bool _useNotEnoughPriceColor;                // updates the colour whenever the goods in the backpack change
    [Authored] private Color _defaultPriceColor = Color.White;
    [Authored] private Color _notEnoughPriceColor = Color.White;

    private ResourceType _resourceType = ResourceType.None;
    private int _amount;
    private string _placement = "";

    /// <summary>Tells listeners whether the player can pay now.</summary>
    public event Action<bool>? PriceUpdated;

    /// <summary>Asked at each press. If the answer is false, nothing is bought.</summary>
    public Func<bool>? IsForSale { get; set; }

    /// <summary>How many of the goods the player cannot spend here, as they are kept for something else.</summary>
    public int Reserve { get; set; }

    public override bool IsFree => !IsPriceEnabled;

    protected override bool CanBeBought => IsForSale?.Invoke() != false;

    private bool IsPriceEnabled => _amount > 0 && _resourceType != ResourceType.None;

    private static ResourceStorageContainer Backpack => GameSaveData.Current.Backpack;

    /// <param name="placement">What the goods are spent on, for the statistics.</param>
    public void Initialize(ResourceType type, int amount, string placement)
    {
        NotePrice(isNew: (type, amount) != (_resourceType, _amount));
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
        base.OnEnabled();
        if (_useNotEnoughPriceColor)
            Backpack.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_useNotEnoughPriceColor)
            Backpack.ResourceUpdated -= OnResourceUpdated;
    }

    protected override int Pay()
    {
        if (!IsPriceEnabled)
            return 0;
        if (GetMissing() is > 0 and var missing)
            return missing;
        GameSaveData.Current.RemoveResource(ResourceStorage.PlayerStorageName, _resourceType, _amount, _placement);
        return 0;
    }

    private int GetMissing() => _amount + Reserve - Backpack.GetResource(_resourceType);

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == _resourceType)
            UpdateView();
    }
}
