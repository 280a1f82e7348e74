namespace Tidemark.Engine;

/// <summary>A value that is set by dragging a knob along a line.</summary>
public class Slider : Component, INeedsBox, IPointerDown, IDragBegin, IDrag
{
    [Authored] private Box? _knob;                  // a child of this object
    [Authored] private Image? _fill;
    [Authored] private float _min;
    [Authored] private float _max = 1;
    [Authored] private bool _isWhole;
    [Authored] private bool _isInteractable = true;
    [Authored(IsMain = true)] private float _value;

    private float _before;                          // the value before the present press

    /// <summary>Called when the value has changed, by the player or by code.</summary>
    public event Action<float>? Changed;

    public float Min { get => _min; set => SetLimits(value, _max); }
    public float Max { get => _max; set => SetLimits(_min, value); }

    /// <summary>Whether the value is rounded to a whole number.</summary>
    public bool IsWhole { get => _isWhole; set => _isWhole = value; }
    public bool IsInteractable { get => _isInteractable; set => _isInteractable = value; }

    public float Value
    {
        get => _value;
        set
        {
            value = Numbers.Clamp(_isWhole ? MathF.Round(value) : value, _min, _max);
            if (_value == value)
                return;
            _value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    private Box Box => field ??= Box.Of(SceneObject);

    /// <summary>A step is a tenth of the line, or 1 if the value is a whole number.</summary>
    /// <returns>False at the end of the line.</returns>
    public bool Step(int steps)
    {
        var before = _value;
        Value += steps * (_isWhole ? 1 : (_max - _min) / 10);
        return _value != before;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        _before = _value;
        Follow(pointer);
    }

    /// <summary>Gives a swipe up or down to the list in which the slider stands.</summary>
    public void OnDragBegin(PointerEvent pointer)
    {
        var way = pointer.Position - pointer.PressPosition;
        if (MathF.Abs(way.Y) <= MathF.Abs(way.X) || GetComponentInParent<ScrollView>() is not { } list)
            return;
        Value = _before;
        World.Ui.PassOn(pointer, list);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    protected internal override void OnCreated() => Box.Resized += Show;
    protected internal override void OnEnabled() => Show();

    private void SetLimits(float min, float max)
    {
        (_min, _max) = (min, max);
        Value = _value;
        Show();
    }

    private void Follow(PointerEvent pointer)
    {
        if (!_isInteractable || !Group.LetsInteract(this) || !Box.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            return;
        var half = (_knob?.Rect.Width ?? 0) / 2;
        Value = float.Lerp(_min, _max, Numbers.Share(Box.Rect.Min.X + half, Box.Rect.Max.X - half, point.X));
    }

    private void Show()
    {
        var share = Numbers.Share(_min, _max, _value);
        if (_fill is not null)
            _fill.Amount = share;
        if (_knob is null)
            return;
        var half = _knob.Rect.Width / 2;
        var place = float.Lerp(Box.Rect.Min.X + half, Box.Rect.Max.X - half, share) - _knob.Rect.Center.X;
        // A page that is just opening may still have a scale of 0. Only the local position can be set then.
        _knob.Transform.LocalPosition = _knob.Transform.LocalPosition with { X = place };
    }
}
