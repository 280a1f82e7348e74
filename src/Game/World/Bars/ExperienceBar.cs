using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Shows a level and the way to the next one. What is gained flies in from where it was earned. When the bar is full, the badge leaps up
/// with the new level.
/// </summary>
public abstract class ExperienceBar : DeferredBehaviour
{
    /// <summary>Seconds from a gain until it has filled the bar; the celebration of a new level waits for that.</summary>
    public const float ArrivalTime = TrailTime + StarTime + FillTime;

    private const int Particles = 10;
    private const float TrailTime = 0.25f;                  // seconds, like all times here
    private const float StarTime = 0.62f;                   // until the first stars land
    private const float FillTime = 0.45f;
    private const float FlashTime = 0.5f;
    private const float LeapTime = 0.16f;
    private const float StayTime = 0.7f;
    private const float DropTime = 0.45f;
    private const float RestTime = 3;
    private const float LeapSize = 1.6f;                    // times the usual size; a larger badge would cover the words on the task card
    private const float ParticleDepth = 10;                 // units below the middle of the bar

    [Authored] private Text _levelCounter = null!;
    [Authored] private Transform _badge = null!;            // around the level counter
    [Authored] private Image _xpProgress = null!;
    [Authored] private Image _xpProgressTemp = null!;       // runs ahead while experience arrives
    [Authored] private Group? _overlay;                     // the flash
    [Authored] private LevelProgressVFX? _xpVfx;
    [Authored] private Text _xpCounter = null!;
    [Authored] private RestingWidget? _resting;             // folds the bar away while no experience comes

    private int _xp;
    private int _firstXP;                                   // with which the shown level begins
    private int _nextXP;                                    // with which the shown level ends
    private int _shownXP;
    private Tween? _counting;

    /// <summary>The experience in the save.</summary>
    protected abstract int SavedXP { get; }

    protected GameSaveData Save { get; private set; } = null!;

    /// <param name="value">The new experience.</param>
    /// <param name="animated">Whether the gain flies in.</param>
    /// <param name="sourcePosition">Where it was earned; without a place, where the hero is.</param>
    public void UpdateXP(int value, bool animated = true, Vector3? sourcePosition = null)
    {
        if (animated && value == _xp)
            return;
        Settle();
        var (before, after) = (LevelFor(_xp), LevelFor(value));
        _xp = value;
        if (!animated || after < before)
        {
            ShowAtOnce();
            return;
        }
        ShowLevel(before);
        Grow(after > before, sourcePosition ?? Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero);
    }

    /// <summary>How full the bar is with so much experience, from 0 to 1.</summary>
    public float FillAmountByXP(int xp)
    {
        var level = LevelFor(xp);
        var (start, end) = (XPFor(level - 1), XPFor(level));
        return end > start ? (float)(xp - start) / (end - start) : 0;
    }

    protected abstract int LevelFor(int xp);
    protected abstract int XPFor(int level);

    /// <summary>Starts or stops to listen to changes of the experience in the save.</summary>
    protected abstract void Listen(bool isOn);

    /// <summary>The bar is full, and a new level begins.</summary>
    protected virtual void Celebrate(int level) { }

    protected virtual string Format(int level) => level.ToString(CultureInfo.CurrentCulture);

    protected void OnXPUpdated(int xp, int previousLevel, int level, Vector3? source) => UpdateXP(xp, animated: true, source);

    protected override void DeferredOnEnable()
    {
        Save = GameSaveData.Current;
        Listen(true);
        UpdateXP(SavedXP, animated: false);
    }

    protected override void DeferredOnDisable()
    {
        Listen(false);
        Settle();
    }

    private void ShowAtOnce()
    {
        ShowLevel(LevelFor(_xp));
        ShowCounter(_xp);
        _xpProgress.Amount = FillAmountByXP(_xp);
    }

    private void Grow(bool isLevelUp, Vector3 source)
    {
        var end = isLevelUp ? 1 : FillAmountByXP(_xp);
        _xpProgressTemp.Amount = MathF.Max(_xpProgress.Amount, _xpProgressTemp.Amount);
        _xpProgressTemp.Enabled = true;
        // New land or a house has the player's eye first.
        var rest = Moments.Current.Rest(MomentRank.Find);
        _resting?.Wake(rest + ArrivalTime + RestTime);
        Moments.Current.Fly(rest + ArrivalTime);
        var sequence = World.Tweens.Sequence().AppendInterval(rest).Append(Fill(_xpProgressTemp, end, TrailTime));
        sequence.AppendCallback(() => ShowProgressVfx(source, MiddleOf(_xpProgress.Amount, end)));
        sequence.AppendInterval(StarTime).AppendCallback(Count).Append(Fill(_xpProgress, end, FillTime));
        sequence.AppendCallback(() => _xpProgressTemp.Enabled = false);
        if (isLevelUp)
            sequence.AppendCallback(ReachLevel);
        sequence.SetId(this);
    }

    private void ShowProgressVfx(Vector3 source, Vector3 target) => _xpVfx?.Spawn(Particles, source, target, _xpVfx.Transform, this);

    private Tween Fill(Image bar, float amount, float time) =>
        World.Tweens.To(() => bar.Amount, value => bar.Amount = value, amount, time).SetEase(Ease.InOutCubic);

    private void ReachLevel()
    {
        _xpProgressTemp.Amount = 0;
        ShowAtOnce();
        ShowOverlay(true);
        _overlay?.FadeTo(0, FlashTime).SetId(this).OnCompleted(() => ShowOverlay(false));
        World.Tweens.Sequence()
            .Append(_badge.ScaleTo(LeapSize, LeapTime).SetEase(Ease.OutBack))
            .AppendInterval(StayTime)
            .Append(_badge.ScaleTo(1, DropTime).SetEase(Ease.OutBounce))
            .SetId(this);
        Celebrate(LevelFor(_xp));
    }

    /// <summary>Ends what is being shown, so that the next gain begins from what the player sees.</summary>
    private void Settle()
    {
        World.Tweens.Kill(this);
        TweenExtensions.TryKill(ref _counting);
        _xpProgressTemp.Enabled = false;
        _xpProgressTemp.Amount = 0;
        _badge.LocalScale = Vector3.One;
        ShowOverlay(false);
    }

    private void ShowOverlay(bool isShown)
    {
        _overlay?.Alpha = isShown ? 1 : 0;
        _overlay?.SceneObject.SetActive(isShown);
    }

    private void Count()
    {
        TweenExtensions.TryKill(ref _counting);
        _counting = World.Tweens.To(() => _shownXP, ShowCounter, _xp, FillTime);
    }

    /// <summary>Counts within the level, as the bar does: an empty bar beside "125 / 300" looks broken.</summary>
    private void ShowCounter(int xp)
    {
        _shownXP = xp;
        _xpCounter.Value = string.Create(CultureInfo.CurrentCulture, $"{Math.Clamp(xp, _firstXP, _nextXP) - _firstXP} / {_nextXP - _firstXP}");
    }

    private void ShowLevel(int level)
    {
        (_firstXP, _nextXP) = (XPFor(level - 1), XPFor(level));
        _levelCounter.Value = Format(level);
    }

    /// <summary>The middle of the stretch that is gained, in the world of the interface.</summary>
    private Vector3 MiddleOf(float from, float to)
    {
        var bar = _xpProgress.GetComponent<Box>()!;
        return bar.Transform.TransformPoint(new Vector3(float.Lerp(bar.Rect.Min.X, bar.Rect.Max.X, (from + to) / 2), -ParticleDepth, 0));
    }
}
