using System.Globalization;

namespace Tidemark.Game;

/// <summary>Shows what a level has earned, with a button that multiplies it for a video.</summary>
public sealed class CurrencyRewardControl : Component, ILoomUi
{
    private const float ButtonDelay = 0.1f;             // seconds from the amount to the button

    [Authored] private Group _rootGroup = null!;
    [Authored] private Transform _rewardHolder = null!;
    [Authored] private Image _rewardIcon1 = null!;
    [Authored] private Image? _rewardIcon2;
    [Authored] private Image? _rewardIcon2Outline;
    [Authored] private Text? _rewardText;               // a caption that the screen fills
    [Authored] private Text _rewardValueText = null!;
    [Authored] private Text _multiplierText = null!;
    [Authored] private Text _multipliedRewardText = null!;
    [Authored] private RewardedVideoButtonModule _button = null!;
    [Authored] private CurrencyDefinition? _currencyDefinition;
    [Authored] private int _rewardMultiplier = 3;

    private ICurrency? _currency;
    private int _reward;

    public float alpha { get => _rootGroup.Alpha; set => _rootGroup.Alpha = value; }
    public bool IsVisible { get; private set; } = true;
    public RewardedVideoButtonModule Button => _button;
    public Text? RewardText => _rewardText;
    public Text RewardValueText => _rewardValueText;

    public ICurrency? Currency
    {
        get => _currency ?? _currencyDefinition;
        set
        {
            _currency = value;
            ShowIcons();
        }
    }

    public int Reward
    {
        get => _reward;
        set
        {
            _reward = value;
            ShowAmounts();
        }
    }

    public int RewardMultiplier
    {
        get => _rewardMultiplier;
        set
        {
            _rewardMultiplier = value;
            ShowAmounts();
        }
    }

    public void Show(bool animate, float duration, float delay = 0)
    {
        if (IsVisible)
            return;
        IsVisible = true;
        World.Tweens.Kill(this);
        SceneObject.SetActive(true);
        if (!animate)
        {
            _rewardHolder.LocalScale = Button.Transform.LocalScale = System.Numerics.Vector3.One;
            Pulse();
            return;
        }
        _rewardHolder.LocalScale = Button.Transform.LocalScale = System.Numerics.Vector3.Zero;
        Scale(_rewardHolder, 1, duration, delay, Ease.OutBack);
        Scale(Button.Transform, 1, duration, delay + ButtonDelay, Ease.OutBack).OnCompleted(Pulse);
    }

    public void Hide(bool animate, float duration, float delay = 0)
    {
        if (!IsVisible)
            return;
        IsVisible = false;
        World.Tweens.Kill(this);
        if (!animate)
        {
            SceneObject.SetActive(false);
            return;
        }
        Scale(_rewardHolder, 0, duration, delay, Ease.InBack);
        Scale(Button.Transform, 0, duration, delay + ButtonDelay, Ease.InBack).OnCompleted(() => SceneObject.SetActive(false));
    }

    protected override void OnStarted()
    {
        ShowIcons();
        ShowAmounts();
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void Pulse() => Button.Transform.DOBounceInfinite(0.03f, 0.18f).SetTarget(this);

    private Tween Scale(Transform target, float size, float duration, float delay, Ease ease) =>
        target.ScaleTo(size, duration).SetTarget(this).SetDelay(delay).SetEase(ease).SetUnscaled();

    private void ShowIcons()
    {
        _rewardIcon1.Sprite = Currency?.Icon;
        _rewardIcon2?.Sprite = Currency?.Icon;
        _rewardIcon2Outline?.Sprite = Currency?.Icon;
    }

    private void ShowAmounts()
    {
        _rewardValueText.Value = _reward.ToString(CultureInfo.InvariantCulture);
        _multiplierText.Value = $"X{_rewardMultiplier}";
        _multipliedRewardText.Value = ((long)_reward * _rewardMultiplier).ToString(CultureInfo.InvariantCulture);
    }
}
