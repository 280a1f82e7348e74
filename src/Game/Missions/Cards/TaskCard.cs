using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows the present mission on the HUD, and its reward when it is done.</summary>
public sealed partial class TaskCard : Component
{
    private const float BounceDelay = 0.1f;                 // seconds
    private const float BounceTime = 0.15f;                 // seconds
    private const float AutoClaimDelay = 0.2f;              // seconds
    private const string FirstBridge = "first_bridge_key";
    private const string FirstThing = "first_thing_key";

    [Authored] private Group _canvas = null!;
    [Authored] private SceneObject _taskView = null!;
    [Authored] private SceneObject _rewardView = null!;
    [Authored] private LoomButton _tipButton = null!;
    [Authored] private LoomButton _rewardViewButton = null!;
    [Authored] private UIFlareFx _flareFx = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Image _doneIcon = null!;             // the mission's icon on the back of the card
    [Authored] private SceneObject _upgradeIcon = null!;
    [Authored] private LocalizedTextModule _description = null!;
    [Authored] private UIProgressBar _progressBar = null!;
    [Authored] private Image _prizeIcon = null!;
    [Authored] private Text _prize = null!;                 // the number beside the prize
    [Authored] private Text _reward = null!;
    [Authored] private Image _giftIcon = null!;             // what the mission pays besides experience, on the back of the card
    [Authored] private Text _gift = null!;
    [Authored] private ParticleSystem _sparks = null!;
    [Authored] private AudioClip? _doneSound;
    [Authored] private AudioClip? _claimSound;

    private TaskCardData _task;
    private Sprite? _star;
    private Box _box = null!;
    private Vector2 _place;
    private Box _prizeBox = null!;
    private Vector2 _prizeSize;
    private Vector2 _prizePlace;
    private bool _isNext;                                   // the reward of the last task was taken just now
    private bool _isAnother;                                // this task was already done when it came, so its reward follows right after the last one
    private LimitedResourceReceiverBase? _firstSite;        // the site that the card names in place of the mission

    /// <summary>Raised when the player gets the reward.</summary>
    public event Action? GetMissionReward;

    public int CurrentValue { get; private set; }
    public int TargetValue => _task.TargetValue;
    public bool IsInitialized { get; private set; }

    /// <summary>Whether the reward waits on the card.</summary>
    public bool IsPerformed { get; private set; }

    /// <summary>Whether the reward is shown and can be taken.</summary>
    public bool IsTurned { get; private set; }

    /// <summary>Whether the card can show the player where to go, or how to make room in the backpack.</summary>
    public bool HasWay => Guide.Current.AsksForRoom || _task.TipAction is { HasPlace: true };

    /// <summary>Fills the card, but does not show it yet.</summary>
    public void Initialize(TaskCardData data)
    {
        World.Tweens.Kill(this);
        // The card may still be vanishing with the last reward on its back. In that case, ShowCard turns it over once it is out of sight.
        if (!_isNext)
        {
            TaskCardMotion.HideAtOnce(_canvas);
            ShowSide(isReward: false);
        }
        _isAnother = _isNext && data.IsDoneAlready;
        _box.Position = _place;
        (_task, CurrentValue, IsPerformed, IsTurned, _isClaimed) = (data, data.CurrentValue, false, false, false);
        (_isAwaited, _isWanted, _askedAt, _placeBeforeHiding) = (false, false, null, default);
        _upgradeIcon.SetActive(data.IsUpgradeMission);
        _progressBar.Initialize(data.CurrentValue, Math.Max(1, data.TargetValue));
        Describe(null);
        _icon.Sprite = data.TargetIcon;
        _star ??= _prizeIcon.Sprite;
        _prizeIcon.Sprite = data.PrizeIcon ?? _star;
        // Where no number stands beside the prize, its picture is larger.
        var amount = data.PrizeIcon is null ? data.Experience : data.PrizeAmount;
        (_prizeBox.Size, _prizeBox.Position) = amount == 0
            ? (1.45f * _prizeSize, _prizePlace + new Vector2(_prizeSize.X * 0.7f, -_prizeSize.Y * 0.2f))
            : (_prizeSize, _prizePlace);
        _prize.Value = amount > 0 ? $"{amount}" : "";
        IsInitialized = true;
    }

    /// <param name="delay">Seconds.</param>
    public void ShowCard(float delay = 0)
    {
        if (_isNext)
            TaskCardMotion.SlideIn(_canvas, _box, _place, () => ShowSide(isReward: false));
        else
            TaskCardMotion.Show(_canvas, delay);
        _isNext = false;
    }

    /// <summary>Hides the card while somebody speaks at the end of the mission. The card comes back with the reward.</summary>
    public void HideCard()
    {
        AwaitReward();
        _placeBeforeHiding = UiFocus.PlaceOf(_box);
        TaskCardMotion.Hide(_canvas);
    }

    public void UpdateValue(int value)
    {
        CurrentValue = value;
        _progressBar.UpdateValue(value, animated: true);
    }

    protected override void OnCreated()
    {
        _box = GetComponent<Box>()!;
        _place = _box.Position;
        _prizeBox = _prizeIcon.GetComponent<Box>()!;
        (_prizeSize, _prizePlace) = (_prizeBox.Size, _prizeBox.Position);
        _tipButton.OnClick += ShowTarget;
        _rewardViewButton.OnClick += GetReward;
    }

    protected override void OnDestroyed()
    {
        World.Tweens.Kill(this);
        TaskCardMotion.Stop(_canvas);
    }

    /// <param name="site">A site that the player has to pay first. The card names it, or the player would wonder what the goods are for.</param>
    private void Describe(LimitedResourceReceiverBase? site)
    {
        _firstSite = site;
        var (name, target) = (site is null ? null : SiteName.FindKey(site.ProductId), _task.DescriptionTargetValue);
        _description.Key = name is null ? _task.DescriptionKey : site == Guide.Current.Bridge ? FirstBridge : FirstThing;
        _description.Formatter = (culture, text) => string.Format(culture, text, name is null ? target : LocalizationService.Instance.GetLocalizedString(name));
    }

    private void ShowSide(bool isReward)
    {
        _taskView.SetActive(!isReward);
        _rewardView.SetActive(isReward);
        if (isReward)
            _flareFx.PlayFx();
        else
            _flareFx.StopFx();
    }

    private void ShowTarget()
    {
        // The mission is done, so the player means the reward. An arrow to the mission's place would stay even after the reward.
        if (_isAwaited)
        {
            _askedAt = World.Clock.Time;
            return;
        }
        if (Guide.Current.AsksForRoom)
        {
            NotEnough.Room();
            return;
        }
        // At home, the mission to improve the house leads to a screen.
        if (Location.Instance is { Home: true } && GameSaveData.Current.CurrentTutorial.Contains(UpgradeHomeMissionCondition.UpgradeHomeMissionMask, StringComparison.Ordinal)
            && !UIScreenLayout.IsOpen<UpgradeHomeScreen>())
        {
            UpgradeHomeScreen.Show(null);
        }
        if (_task.TipAction is { IsActive: false } action)
            action.Execute();
    }
}
