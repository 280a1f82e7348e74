using System.Globalization;

namespace Tidemark.Game;

/// <summary>One upgrade of a gem mine, with its price.</summary>
public sealed class GemsMineUpgradeView : Component
{
    private const string Placement = "library";
    private const string BestKey = "mine_best_key";
    private const string BestText = "最高级";                 // shown if there is no text for the key
    private const string PresentValue = "<color=#f84a58>{0}{1}</color>";
    private const string NextValue = "<color=#1bc200>{0}{1}</color>";
    private const float SecondsPerHour = 3600;
    private const float ShortestHours = 0.1f;               // hours; a shorter time is shown in seconds

    [Authored] private LocalizedTextModule _description = null!;
    [Authored] private List<GemsMineUpgradeViewPoint> _points = [];
    [Authored] private ResourceButtonModule _priceButtonModule = null!;
    [Authored] private ResourceButtonView _priceButtonView = null!;
    [Authored] private LoomButton _disabledButton = null!;  // shown instead of the price at the last level

    [Authored] private Image? _gemIcon;                     // null if the row has another icon

    private ResourceLevelContainer _levels = null!;
    private List<GameSettings.SpecialMineUpgradeSettings> _upgradeSettings = [];
    private int _idx;

    public event Action<GemsMineUpgradeView>? Purchased;

    /// <summary>Raised when the player leaves the library to get scrolls.</summary>
    public event Action? CloseScreen;

    public ResourceType ResourceType { get; private set; } = ResourceType.None;
    public UpgradeMineType UpgradeType { get; private set; } = UpgradeMineType.None;

    private bool HasNext => _idx + 1 < _upgradeSettings.Count;

    public void Initialize(GameSettings.SpecialMineSettings mine, UpgradeMineType track)
    {
        var save = GameSaveData.Current;
        (ResourceType, UpgradeType) = (mine.ResourceType, track);
        (_levels, _upgradeSettings) = track switch
        {
            UpgradeMineType.Production => (save.SpecialMineProduction, mine.ProductionLevels),
            UpgradeMineType.Speed => (save.SpecialMineSpeed, mine.SpeedLevels),
            _ => (save.SpecialMineCapacity, mine.CapacityLevels),
        };
        _description.Formatter = Describe;
        _gemIcon?.Sprite = GameSettings.Instance.GetResourceIcon(ResourceType);
        UpdateView();
    }

    public void UpdatePrice() => _priceButtonModule.UpdateView();

    protected override void OnCreated()
    {
        _priceButtonModule.IsForSale = () => HasNext;
        _priceButtonModule.PriceUpdated += OnPriceUpdated;
        _priceButtonModule.SuccessPurchase += OnPaid;
        _priceButtonModule.NotEnough += _ => NotEnough.Scrolls(isLeaving =>
        {
            if (isLeaving)
                CloseScreen?.Invoke();
        });
    }

    private void UpdateView()
    {
        _idx = _levels.GetLevelIndex(ResourceType);
        for (var i = 0; i < _points.Count; i++)
        {
            _points[i].IsActive = _idx >= i;
            _points[i].SceneObject.SetActive(i < _upgradeSettings.Count);
        }
        _priceButtonModule.SceneObject.SetActive(HasNext);
        _disabledButton.SceneObject.SetActive(!HasNext);
        if (HasNext)
            _priceButtonModule.Initialize(_upgradeSettings[_idx + 1].Price.Type, _upgradeSettings[_idx + 1].Price.Count, Placement);
        _description.UpdateView(force: true);
    }

    private void OnPriceUpdated(bool canPay)
    {
        if (canPay)
            _priceButtonView.SetActive();
        else
            _priceButtonView.SetNotAvailable();
    }

    private void OnPaid()
    {
        GameEventLog.Log(GameEventType.UpgradeCrystalMine, $"{ResourceType}", $"{UpgradeType}");
        AnalyticsHelper.TrackSpecialMineUpgrade(ResourceType, UpgradeType);
        _levels.IncreaseLevelIndex(ResourceType);
        UpdateView();
        Purchased?.Invoke(this);
    }

    private string Describe(CultureInfo culture, string text)
    {
        if (!HasNext)
        {
            var texts = LocalizationService.Instance;
            return string.Format(culture, PresentValue, texts.HasLocalizedString(BestKey) ? texts.GetLocalizedString(BestKey) : BestText, "");
        }
        return string.Format(culture, text, Write(_upgradeSettings[_idx].Value, PresentValue), Write(_upgradeSettings[_idx + 1].Value, NextValue));

        string Write(float value, string format) => UpgradeType != UpgradeMineType.Speed ? string.Format(culture, format, value, "")
            : value >= ShortestHours ? string.Format(culture, format, value, "h")
            : string.Format(culture, format, MathF.Round(value * SecondsPerHour), "s");
    }
}
