namespace Tidemark.Engine;

/// <summary>A switch with a knob that slides.</summary>
public class Toggle : Button
{
    /// <summary>Seconds for the way of the knob.</summary>
    private const float SlideTime = 0.12f;

    [Authored] private Box? _knob;
    [Authored] private bool _isOn;
    [Authored] private Color? _groundColor;
    [Authored] private Color _restColor = new(0.72f, 0.75f, 0.82f);

    private Graphic? _ground;
    private float _slide = -1;

    /// <summary>Called when the value has changed, by the player or by code.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            if (!IsActiveAndEnabled)
                Show(Target);
            Changed?.Invoke(value);
        }
    }

    private float Target => _isOn ? 1 : 0;

    /// <summary>Sets the first value, without a call of <see cref="Changed"/>.</summary>
    public void Begin(bool isOn)
    {
        _isOn = isOn;
        Show(Target);
    }

    protected override void Click()
    {
        IsOn = !IsOn;
        base.Click();
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        _ground = _knob?.Transform.Parent?.SceneObject.GetComponent<Graphic>();
        _groundColor ??= _ground?.Color;
    }

    protected internal override void OnEnabled() => Show(Target);

    protected internal override void OnUpdate()
    {
        if (_slide != Target)
            Show(Numbers.MoveTowards(_slide, Target, World.Clock.UnscaledDeltaTime / SlideTime));
    }

    private void Show(float slide)
    {
        _slide = slide;
        if (_knob is null || _knob.Parent is not { } ground)
            return;
        // The knob stops as far from either end as from top and bottom.
        var inset = (ground.Rect.Height - _knob.Rect.Height) / 2;
        var way = ground.Rect.Width - _knob.Rect.Width - 2 * inset;
        var left = ground.Rect.Min.X + inset + _knob.Rect.Width * _knob.Pivot.X;
        _knob.Transform.LocalPosition = _knob.Transform.LocalPosition with { X = left + way * slide };
        if (_ground is not null)
            _ground.Color = Color.Lerp(_restColor, _groundColor ?? _restColor, slide);
    }
}
