using System.Numerics;

namespace Tidemark.Game;

/// <summary>Writes headlines across the middle of the screen.</summary>
public sealed class Announcer : Component
{
    /// <summary>Seconds that a text takes to appear and to vanish, both together.</summary>
    public const float MotionTime = ShowTime + HideTime;

    private const float ShowTime = 0.4f;
    private const float HideTime = 0.2f;
    private const float OutlineDelay = 0.1f;
    private const float OutlineStep = 3;                // units; the outline widens in such steps, as each width needs new pictures of all letters
    private const float ShortTime = 0.8f;
    private const float Margin = 70;                    // units around the text that stay free, both sides together
    private const float Growth = 1.1f;                  // the text needs room for this many times its size, as it grows a little while it vanishes

    [Authored] private Text _text = null!;
    [Authored] private Outline? _outline;
    [Authored] private Color _goodOutlineColor = Color.White;
    [Authored] private Color _badOutlineColor = Color.White;
    [Authored(Names = typeof(TextNames))] private List<string> _good = [];      // text keys
    [Authored(Names = typeof(TextNames))] private List<string> _bad = [];

    private readonly AirPlace _air = new(AirRank.Speech);

    private Box _box = null!;                           // the box of the text
    private float _outlineWidth;
    private Vector2 _written;                           // size of the present text before it is narrowed

    /// <param name="time">Seconds for which the text stays; 0 to keep it until <see cref="Hide"/>.</param>
    /// <param name="outlineColor">Without it the outline has the colour of good news.</param>
    public void Show(string text, float time, Color? outlineColor = null)
    {
        SceneObject.SetActive(true);
        StopAllRoutines();
        World.Tweens.Kill(_text);
        _text.Value = text;
        _written = _text.Measure(text);
        _text.Transform.LocalScale = Vector3.One;
        (_box.Size, _box.Position) = (Vector2.Zero, Vector2.Zero);
        KeepClear();
        var (alpha, bounce) = _text.DOShowBounce(ShowTime, 1.2f);
        alpha.SetUnscaled();
        bounce.SetUnscaled();
        if (_outline is not null)
        {
            World.Tweens.Kill(_outline);
            _outline.Color = (outlineColor ?? _goodOutlineColor).WithAlpha(0);
            ChangeOutline(1, _outlineWidth, Ease.InQuad, OutlineDelay);
        }
        if (time > 0)
            this.Delayed(Hide, time + ShowTime);
    }

    public void ShowGood() => Show(Pick(_good), ShortTime);
    public void ShowGoodInfinite() => Show(Pick(_good), 0);
    public void ShowBad() => Show(Pick(_bad), ShortTime, _badOutlineColor);

    public void Hide()
    {
        World.Tweens.Kill(_text);
        var (alpha, scale) = _text.DOHideBounce(HideTime);
        alpha.SetUnscaled().OnCompleted(() => SceneObject.SetActive(false));
        scale.SetUnscaled();
        if (_outline is null)
            return;
        World.Tweens.Kill(_outline);
        ChangeOutline(0, 0, Ease.OutQuad);
    }

    protected override void OnCreated()
    {
        _box = _text.GetComponent<Box>()!;
        _text.Color = _text.Color.WithAlpha(0);
        if (_outline is null)
            return;
        _outlineWidth = _outline.Width;
        (_outline.Color, _outline.Width) = (_outline.Color.WithAlpha(0), 0);
    }

    protected override void OnEnabled() => Airspace.Current.Add(_air);

    protected override void OnDisabled() => Airspace.Current.Remove(_air);

    protected override void OnUpdate()
    {
        KeepClear();
        _air.Follow(_box, Vector2.Min(_written, _box.Rect.Size) + new Vector2(Margin));
        _air.IsTaken = true;
        Airspace.Current.NoteHeadline(_air.Room);
    }

    protected override void OnDestroyed()
    {
        if (_outline is not null)
            World.Tweens.Kill(_outline);
    }

    /// <summary>Keeps the text off the HUD, as the task card may come or get wider meanwhile.</summary>
    private void KeepClear()
    {
        var (place, widest) = (_box.Position.X, _box.Rect.Width - _box.Size.X);
        _air.Follow(_box, _written);
        var gap = HudPatch.MeasureGap(_air.Room);
        var (left, right) = (place - gap.Left / World.Ui.Scale, place + gap.Right / World.Ui.Scale);
        var width = MathF.Min(widest, (right - left - Margin) / Growth);
        var half = (MathF.Min(_written.X, width) * Growth + Margin) / 2;
        _box.Size = new Vector2(width - widest, 0);
        _box.Position = new Vector2(Math.Clamp(place, left + half, MathF.Max(left + half, right - half)), 0);
    }

    private static string Pick(List<string> keys) => keys.Count == 0 ? "" : LocalizationService.Instance.GetLocalizedString(keys.GetRandom());

    private void ChangeOutline(float alpha, float width, Ease ease, float delay = 0)
    {
        var outline = _outline!;
        outline.DOFade(alpha, HideTime).SetTarget(outline).SetDelay(delay).SetEase(ease).SetUnscaled();
        World.Tweens.To(() => outline.Width, value => outline.Width = MathF.Min(MathF.Ceiling(value / OutlineStep) * OutlineStep, _outlineWidth), width, HideTime).SetTarget(outline).SetDelay(delay).SetEase(ease).SetUnscaled();
    }
}
