using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A level and the way to the next one. What is gained flies in from where it was earned, and a new level makes the bar flash.
/// </summary>
public abstract class ExperienceBar : DeferredBehaviour
{
    private const int Particles = 10;
    private const float CountTime = 0.3f;                   // seconds, like all times here
    private const float TrailTime = 0.7f;
    private const float FillTime = 0.6f;
    private const float FlashTime = 0.4f;
    private const float ParticleDepth = 10;                 // units below the middle of the bar

    [Authored] private Text _levelCounter = null!;
    [Authored] private Image _xpProgress = null!;
    [Authored] private Image _xpProgressTemp = null!;       // runs ahead while experience arrives
    [Authored] private Group? _overlay;                     // the flash
    [Authored] private LevelProgressVFX? _xpVfx;
    [Authored] private Text _xpCounter = null!;

    private int _xp;
    private int _nextXP;
    private int _shownXP;
    private Tween? _counting;

    /// <summary>What the save says.</summary>
    protected abstract int SavedXP { get; }

    protected GameSaveData Save { get; private set; } = null!;

    /// <param name="value">The new experience.</param>
    /// <param name="animated">Lets it fly in.</param>
    /// <param name="sourcePosition">Where it was earned; at the hero without one.</param>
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
        UpdateLevelValue(before);
        _nextXP = XPFor(before);
        Grow(after > before, sourcePosition ?? Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero);
    }

    /// <summary>Follows the present save from now on, and shows its value.</summary>
    public void ReinitGameSave()
    {
        Leave();
        Join();
    }

    protected abstract int LevelFor(int xp);
    protected abstract int XPFor(int level);

    /// <summary>Listens to the changes of the save's value, or no longer.</summary>
    protected abstract void Listen(bool isOn);

    protected virtual string Format(int level) => level.ToString(CultureInfo.CurrentCulture);

    protected void OnXPUpdated(int xp, int previousLevel, int level, Vector3? source) => UpdateXP(xp, animated: true, source);

    protected override void DeferredOnEnable()
    {
        LoomGameSaveData.InstanceReplaced += ReinitGameSave;
        Join();
    }

    protected override void DeferredOnDisable()
    {
        LoomGameSaveData.InstanceReplaced -= ReinitGameSave;
        Leave();
        Settle();
    }

    private void Join()
    {
        Save = GameSaveData.Current;
        Listen(true);
        UpdateXP(SavedXP, animated: false);
    }

    private void Leave() => Listen(false);

    private void ShowAtOnce()
    {
        var level = LevelFor(_xp);
        UpdateLevelValue(level);
        _nextXP = XPFor(level);
        ShowCounter(_xp);
        _xpProgress.Amount = FillFor(_xp);
    }

    private void Grow(bool isLevelUp, Vector3 source)
    {
        var end = isLevelUp ? 1 : FillFor(_xp);
        _xpProgressTemp.Amount = MathF.Max(_xpProgress.Amount, _xpProgressTemp.Amount);
        _xpProgressTemp.Enabled = true;
        var sequence = World.Tweens.Sequence();
        sequence.Append(Fill(_xpProgressTemp, end, TrailTime));
        sequence.AppendCallback(() =>
        {
            _xpVfx?.Spawn(Particles, source, MiddleOf(_xpProgress.Amount, end), _xpVfx.Transform, this);
            Count();
        });
        sequence.Append(Fill(_xpProgress, end, FillTime));
        sequence.AppendCallback(() => _xpProgressTemp.Enabled = false);
        if (isLevelUp)
            Flash(sequence);
        sequence.SetId(this);
    }

    private Tween Fill(Image bar, float amount, float time) =>
        World.Tweens.To(() => bar.Amount, value => bar.Amount = value, amount, time).SetEase(Ease.InOutCubic);

    private void Flash(Sequence sequence)
    {
        sequence.AppendCallback(() => ShowOverlay(true));
        if (_overlay is not null)
            sequence.Append(_overlay.FadeTo(1, FlashTime).SetEase(Ease.InBack));
        sequence.Join(Transform.ScaleTo(1.1f, FlashTime).SetEase(Ease.InBack));
        sequence.AppendCallback(() =>
        {
            _xpProgressTemp.Amount = 0;
            ShowAtOnce();
        });
        if (_overlay is not null)
            sequence.Append(_overlay.FadeTo(0, FlashTime).SetEase(Ease.InBack));
        sequence.Join(Transform.ScaleTo(1, FlashTime).SetEase(Ease.InBack));
        sequence.AppendCallback(() => ShowOverlay(false));
    }

    /// <summary>Ends what is being shown, so that the next gain begins from what the player sees.</summary>
    private void Settle()
    {
        World.Tweens.Kill(this);
        TweenExtensions.TryKill(ref _counting);
        _xpProgressTemp.Enabled = false;
        _xpProgressTemp.Amount = 0;
        Transform.LocalScale = Vector3.One;
        ShowOverlay(false);
    }

    private void ShowOverlay(bool isShown)
    {
        _overlay?.Alpha = 0;
        _overlay?.SceneObject.SetActive(isShown);
    }

    private void Count()
    {
        TweenExtensions.TryKill(ref _counting);
        _counting = World.Tweens.To(() => _shownXP, ShowCounter, _xp, CountTime);
    }

    private void ShowCounter(int xp)
    {
        _shownXP = xp;
        _xpCounter.Value = string.Create(CultureInfo.CurrentCulture, $"{Math.Min(xp, _nextXP)} / {_nextXP}");
    }

    private void UpdateLevelValue(int level) => _levelCounter.Value = Format(level);

    private float FillFor(int xp)
    {
        var level = LevelFor(xp);
        var (start, end) = (XPFor(level - 1), XPFor(level));
        return end > start ? (float)(xp - start) / (end - start) : 0;
    }

    /// <summary>The middle of the stretch that is gained, in the world of the interface.</summary>
    private Vector3 MiddleOf(float from, float to)
    {
        var bar = _xpProgress.GetComponent<Box>()!;
        return bar.Transform.TransformPoint(new Vector3(float.Lerp(bar.Rect.Min.X, bar.Rect.Max.X, (from + to) / 2), -ParticleDepth, 0));
    }
}
