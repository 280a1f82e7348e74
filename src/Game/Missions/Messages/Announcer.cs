using System.Numerics;

namespace Tidemark.Game;

/// <summary>Writes great news across the middle of the screen.</summary>
public sealed class Announcer : Component
{
    /// <summary>Seconds for which it comes and goes.</summary>
    public const float MotionTime = ShowTime + HideTime;

    private const float ShowTime = 0.4f;
    private const float HideTime = 0.2f;
    private const float OutlineDelay = 0.1f;
    private const float OutlineStep = 3;                // units; each width needs pictures of all letters
    private const float ShortTime = 0.8f;
    private const float Margin = 70;                    // units that nothing else comes near, both sides together
    private const float AsideStep = 20;                 // units by which it looks for a place beside the task card, like the next
    private const float Farthest = 240;                 // from the middle

    [Authored] private Text _text = null!;
    [Authored] private Outline? _outline;
    [Authored] private Color _goodOutlineColor = Color.White;
    [Authored] private Color _badOutlineColor = Color.White;
    [Authored(Names = typeof(TextNames))] private List<string> _good = [];      // text keys
    [Authored(Names = typeof(TextNames))] private List<string> _bad = [];

    private readonly AirPlace _air = new(AirRank.Speech);

    private Box _box = null!;
    private Vector2 _middle, _place;                    // where it belongs, and where it has found room
    private float _outlineWidth;
    private Vector2 _size;                              // of the present text

    /// <param name="time">Seconds that it stays; 0 until <see cref="Hide"/>.</param>
    /// <param name="outlineColor">That of good news without one.</param>
    public void Show(string text, float time, Color? outlineColor = null)
    {
        SceneObject.SetActive(true);
        StopAllRoutines();
        World.Tweens.Kill(_text);
        _text.Value = text;
        var written = Vector2.Min(_text.Measure(text), _box.Rect.Size);
        _size = written + new Vector2(Margin);
        _text.Transform.LocalScale = Vector3.One;
        FindPlace(written);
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

    protected override void OnDisabled()
    {
        _air.IsTaken = false;
        Airspace.Current.Remove(_air);
    }

    protected override void OnUpdate()
    {
        _air.Follow(_box, _size);
        _air.IsTaken = true;
        Airspace.Current.NoteHeadline(_air.Room);
    }

    protected override void OnDestroyed()
    {
        if (_outline is not null)
            World.Tweens.Kill(_outline);
    }

    /// <summary>The card of a task that costs much reaches far to the middle, and would hide the first letters.</summary>
    private void FindPlace(Vector2 size)
    {
        // The window may have been turned meanwhile.
        if (_box.Position != _place)
            _middle = _box.Position;
        for (var aside = 0f; aside <= Farthest; aside += AsideStep)
        {
            _box.Position = _place = _middle + aside * Vector2.UnitX;
            _air.Follow(_box, size);
            if (!HudPatch.AnyCovers(_air.Room))
                return;
        }
        _box.Position = _place = _middle;
    }

    private static string Pick(List<string> keys) => keys.Count == 0 ? "" : LocalizationService.Instance.GetLocalizedString(keys.GetRandom());

    private void ChangeOutline(float alpha, float width, Ease ease, float delay = 0)
    {
        var outline = _outline!;
        outline.DOFade(alpha, HideTime).SetTarget(outline).SetDelay(delay).SetEase(ease).SetUnscaled();
        World.Tweens.To(() => outline.Width, value => outline.Width = MathF.Min(MathF.Ceiling(value / OutlineStep) * OutlineStep, _outlineWidth), width, HideTime).SetTarget(outline).SetDelay(delay).SetEase(ease).SetUnscaled();
    }
}
