namespace Tidemark.Game;

/// <summary>One upgrade in a list, with the buttons that buy its next level.</summary>
public sealed partial class UpgradeElement : FactoryProduct
{
    private const string PresentValue = "<color=#f84a58>{0}</color>";
    private const string NextValue = "<color=#07ba25>{0}</color>";
    private const float PulseSize = 1.1f;
    private const float PulseTime = 0.35f;          // seconds to grow, and as many to shrink again

    [Authored] private Image _icon = null!;
    [Authored] private LocalizedTextModule _levelText = null!;
    [Authored] private LocalizedTextModule _nameText = null!;
    [Authored] private LocalizedTextModule _description = null!;
    [Authored] private LocalizedTextModule _xpValue = null!;
    [Authored] private SceneObject _shade = null!;              // lies over a locked upgrade
    [Authored] private List<Group> _buttons = [];               // cannot be pressed while the upgrade is locked
    [Authored] private LoomButton _lock = null!;                // lies over the buttons of a locked upgrade
    [Authored] private Graphic _back = null!;
    [Authored] private Graphic _front = null!;
    [Authored] private Color _backColor = Color.White;
    [Authored] private Color _frontColor = Color.White;
    [Authored] private Color _tutorialBackColor = Color.White;  // while a mission asks for this upgrade
    [Authored] private Color _tutorialFrontColor = Color.White; // while a mission asks for this upgrade
    [Authored] private SceneObject _tutorialZoom = null!;       // pulses while a mission asks for this upgrade

    private IUpgradeDescriptor? _upgradeDescriptor;
    private bool _isShadeEnable;

    public UpgradeType Type { get; private set; } = UpgradeType.None;

    public bool IsShadeEnable
    {
        get => _isShadeEnable;
        private set
        {
            _isShadeEnable = value;
            _shade.SetActive(value);
            foreach (var buttons in _buttons)
                buttons.IsInteractable = !value;
        }
    }

    private static GameSettings Settings => GameSettings.Instance;

    /// <summary>The key of the text that says what the numbers count.</summary>
    private string DescriptionKey => Type switch
    {
        UpgradeType.Axe or UpgradeType.Pickaxe or UpgradeType.Sickle or UpgradeType.NewAxe or UpgradeType.NewPickaxe => "yield_change_key",
        UpgradeType.HuntTool or UpgradeType.SwimmingTool => "catch_change_key",
        UpgradeType.PlayerAttackPower => "attack_change_key",
        UpgradeType.PlayerHealth => "health_change_key",
        // The buildings of these upgrades stand on the first island. Elsewhere the text names it, or the player would look for them around him.
        UpgradeType.PlayerContainerCapacity or UpgradeType.PlayerStorageCapacity or UpgradeType.SawmillCapacity or UpgradeType.StoneMineCapacity
            when GameSaveData.Current.LastIslandLocation != GameSaveData.LevelName => "far_room_change_key",
        _ when Type.ToString().EndsWith("Capacity", StringComparison.Ordinal) => "room_change_key",
        _ => "value_change_key",
    };

    private bool IsAskedFor => GameSaveData.Current.TutorialUpgradeType == Type;

    public static UpgradeElement Create(UpgradeType type)
    {
        var element = UpgradeElementFactory.Instance.Create();
        element.Initialize(type);
        return element;
    }

    public void Initialize(UpgradeType type)
    {
        StopListening();
        Type = type;
        ShowMark();
        UpdateBack();
        _upgradeDescriptor = Settings.GetUpgradeDescriptor(type);
        _upgradeDescriptor.UpgradeApplied += UpdateView;
        _upgradeDescriptor.UpgradeApplied += UpdateBack;
        UpdateButtons();
        _ticketRewardedVideoButtonModule?.Initialize();
        _icon.Sprite = _upgradeDescriptor.Icon;
        _nameText.Key = _upgradeDescriptor.NameKey;
        _description.Key = DescriptionKey;
        _levelText.Formatter = (culture, text) => string.Format(culture, text, _upgradeDescriptor.CurrentLevel);
        _description.Formatter = (culture, text) => string.Format(culture, text,
            string.Format(culture, PresentValue, _upgradeDescriptor.GetCurrentLevelValue() + GetBonus()),
            string.Format(culture, NextValue, _upgradeDescriptor.GetValue(_upgradeDescriptor.CurrentLevel + 1) + GetBonus()),
            string.Format(culture, NextValue, $"+{_upgradeDescriptor.GetValue(_upgradeDescriptor.CurrentLevel + 1) - _upgradeDescriptor.GetCurrentLevelValue()}"),
            IslandNames.Find(GameSaveData.LevelName));
        _xpValue.Formatter = (culture, text) => string.Format(culture, text, $"+{Settings.GetXPForToolLevel(_upgradeDescriptor.CurrentLevel + 1)}");
        UpdateView();
        UpdateShade();
    }

    /// <summary>Shades an upgrade that is still locked.</summary>
    public void UpdateShade()
    {
        if (_upgradeDescriptor is not null)
            IsShadeEnable = !IsAvailable(_upgradeDescriptor);
    }

    public void UpdateBack()
    {
        if (!IsAskedFor)
            HideMark();
        // The experience for a level that a mission asks for goes to the mission, so it is not shown here.
        _xpValue.SceneObject.SetActive(!IsAskedFor);
        _back.Color = IsAskedFor ? _tutorialBackColor : _backColor;
        _front.Color = IsAskedFor ? _tutorialFrontColor : _frontColor;
    }

    public void UpdateView()
    {
        _levelText.UpdateView(force: true);
        _description.UpdateView(force: true);
        _xpValue.UpdateView(force: true);
    }

    internal static bool IsAvailable(IUpgradeDescriptor upgrade) => upgrade.CurrentLevel > 0 && !upgrade.IsLockedByMission();

    protected override void OnEnabled() => UpdateShade();

    protected override void OnDisabled()
    {
        StopListening();
        World.Tweens.Kill(_tutorialZoom);
    }

    private void StopListening()
    {
        _upgradeDescriptor?.UpgradeApplied -= UpdateView;
        _upgradeDescriptor?.UpgradeApplied -= UpdateBack;
    }

    private int GetBonus() => Type == UpgradeType.PlayerBagCapacity && Settings.BackpackEndlessEnable ? GameSaveData.Current.CalculateFullBackpackBonus() : 0;

    private void ShowMark()
    {
        HideMark();
        if (!IsAskedFor)
            return;
        _tutorialZoom.SetActive(true);
        World.Tweens.Sequence()
            .Append(_tutorialZoom.Transform.ScaleTo(PulseSize, PulseTime).SetEase(Ease.OutQuad))
            .Append(_tutorialZoom.Transform.ScaleTo(1, PulseTime).SetEase(Ease.InQuad))
            .SetLoops(-1).SetUnscaled().SetId(_tutorialZoom);
    }

    private void HideMark()
    {
        World.Tweens.Kill(_tutorialZoom);
        _tutorialZoom.SetActive(false);
        _tutorialZoom.Transform.LocalScale = System.Numerics.Vector3.One;
    }
}
