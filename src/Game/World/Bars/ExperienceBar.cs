using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows a level and the experience on the way to the next one.</summary>
public abstract class ExperienceBar : DeferredBehaviour
{
    /// <summary>Seconds that the bar takes to show a gain.</summary>
    protected const float ArrivalTime = TrailTime + StarTime + FillTime;

    private const int Particles = 10;
    private const float TrailTime = 0.25f;                  // seconds, like all times here
    private const float StarTime = 0.62f;                   // from the burst of the stars until just before the first one lands
    private const float FillTime = 0.45f;
    private const float FlashTime = 0.5f;
    private const float LeapTime = 0.16f;
    private const float StayTime = 0.7f;
    private const float DropTime = 0.45f;
    private const float RestTime = 3;
    private const float LeapSize = 1.6f;                    // times the usual size; a larger badge would cover the words on the task card
    private const float ParticleDepth = 10;                 // the stars land so many units below the middle of the bar

    [Authored] private Text _levelCounter = null!;
    [Authored] private Transform _badge = null!;            // around the level counter
    [Authored] private Image _xpProgress = null!;
    [Authored] private Image _xpProgressTemp = null!;       // a second fill, which runs ahead while experience arrives
    [Authored] private Group? _overlay;                     // the flash
    [Authored] private LevelProgressVFX? _xpVfx;
    [Authored] private Text _xpCounter = null!;
    [Authored] private RestingWidget? _resting;             // folds the bar away while no experience comes

    private int _xp;
    private int _shownLevel;                                // stays the old level until the bar is full
    private int _toldLevel;                                 // stays the old level until the new one is celebrated
    private int _firstXP;                                   // the experience with which the shown level begins
    private int _nextXP;                                    // the experience with which the shown level ends
    private int _shownXP;
    private Tween? _counting;

    protected abstract int SavedXP { get; }

    protected GameSaveData Save { get; private set; } = null!;

    /// <param name="value">All experience, not just the gain.</param>
    /// <param name="animated">Whether the gain flies in.</param>
    /// <param name="sourcePosition">Where the experience was earned; null for where the hero is.</param>
    public void UpdateXP(int value, bool animated = true, Vector3? sourcePosition = null)
    {
        var (before, after) = (LevelFor(_xp), LevelFor(value));
        if (animated && value == _xp && after == _shownLevel)
            return;
        _xp = value;
        // The bar is still on its way to the new level. It will then show this experience too.
        if (animated && _xpProgressTemp.Enabled && before > _shownLevel && after >= before)
            return;
        Settle();
        // The bar waits for celebrations, such as that of the new land which brought the experience.
        if (animated && after >= _shownLevel)
            Eye.WhenFree(this, MomentRank.Find, Attention.None, () => Grow(sourcePosition ?? Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero));
        else
        {
            ShowAtOnce();
            _toldLevel = _shownLevel;
        }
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

    protected abstract void Listen(bool isOn);

    /// <summary>Called when a new level is reached and the player can see the hero celebrate.</summary>
    protected virtual void Celebrate(int level) { }

    protected virtual string Format(int level) => level.ToString(CultureInfo.CurrentCulture);

    protected void OnXPUpdated(int xp, int previousLevel, int level, Vector3? source) => UpdateXP(xp, animated: true, source);

    protected override void DeferredOnEnable()
    {
        Save = GameSaveData.Current;
        Listen(true);
        // A level that the player reached while the bar was hidden, as in his house, is celebrated when the bar comes back.
        UpdateXP(SavedXP, animated: _shownLevel > 0 && LevelFor(SavedXP) > _shownLevel);
    }

    protected override void DeferredOnDisable()
    {
        Listen(false);
        Settle();
        // A level that has not been celebrated yet is celebrated when the bar is back.
        _shownLevel = _toldLevel;
    }

    private void ShowAtOnce()
    {
        ShowLevel(LevelFor(_xp));
        ShowCounter(_xp);
        _xpProgress.Amount = FillAmountByXP(_xp);
    }

    private void Grow(Vector3 source)
    {
        var isLevelUp = LevelFor(_xp) > _shownLevel;
        var end = isLevelUp ? 1 : FillAmountByXP(_xp);
        // The celebration begins here already, or the camera would leave for the next task before the bar is full.
        if (isLevelUp)
            Moments.Current.Begin(MomentRank.Built, ArrivalTime);
        Moments.Current.Fly(ArrivalTime);
        _resting?.Wake(ArrivalTime + RestTime);
        _xpProgressTemp.Amount = _xpProgress.Amount;
        _xpProgressTemp.Enabled = true;
        var sequence = World.Tweens.Sequence().Append(Fill(_xpProgressTemp, end, TrailTime));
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
        StartRoutine(AwaitJoy(_shownLevel));
    }

    private IEnumerator<Wait> AwaitJoy(int level)
    {
        yield return Wait.Until(static () => Eye.IsFree(MomentRank.Built, Attention.Elsewhere | Attention.Talk));
        _toldLevel = level;
        Celebrate(level);
    }

    /// <summary>Stops all animations of the bar, which stays as full as it is.</summary>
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

    /// <summary>Shows the experience since the level began, as the bar does: an empty bar beside "125 / 300" would look broken.</summary>
    private void ShowCounter(int xp)
    {
        _shownXP = xp;
        _xpCounter.Value = string.Create(CultureInfo.CurrentCulture, $"{Math.Clamp(xp, _firstXP, _nextXP) - _firstXP} / {_nextXP - _firstXP}");
    }

    private void ShowLevel(int level)
    {
        (_shownLevel, _firstXP, _nextXP) = (level, XPFor(level - 1), XPFor(level));
        _levelCounter.Value = Format(level);
    }

    /// <summary>The middle of the newly gained part of the bar, in the world of the interface.</summary>
    private Vector3 MiddleOf(float from, float to)
    {
        var bar = _xpProgress.GetComponent<Box>()!;
        return bar.Transform.TransformPoint(new Vector3(float.Lerp(bar.Rect.Min.X, bar.Rect.Max.X, (from + to) / 2), -ParticleDepth, 0));
    }
}
