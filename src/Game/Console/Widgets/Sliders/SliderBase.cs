namespace Tidemark.Game;

/// <summary>A number that is set by dragging. Code may set a number beyond the ends; then the knob stays at the end.</summary>
public abstract class SliderBase<TSelf, TValue> : ViewedWidget, IValueApi<TValue>, IValueChangedApi<TSelf> where TSelf : SliderBase<TSelf, TValue> where TValue : struct
{
    private TValue _value;
    private bool _dismissSliderEvents;

    protected SliderBase() : this(SliderView.Create()) { }

    private SliderBase(SliderView view) : base(view)
    {
        View = view;
        view.Slider.Changed += OnMoved;
        _value = ConvertFloatToValue(view.Slider.Value);
    }

    public event Action<TSelf>? ValueChanged;

    public override bool Interactable { get => View.Slider.IsInteractable; set => View.Slider.IsInteractable = value; }
    public TValue Value { get => _value; set => SetValue(value, raiseEvent: false); }
    public TValue MinValue { get => ConvertFloatToValue(View.Slider.Min); set => View.Slider.Min = ConvertValueToFloat(value); }
    public TValue MaxValue { get => ConvertFloatToValue(View.Slider.Max); set => View.Slider.Max = ConvertValueToFloat(value); }
    public bool IntegersOnly { get => View.Slider.IsWhole; set => View.Slider.IsWhole = value; }
    public bool ValueViewVisible { get => View.ValueViewVisible; set => View.ValueViewVisible = value; }
    public float ValueViewWidth { get => View.ValueViewWidth; set => View.ValueViewWidth = value; }

    private SliderView View { get; }

    public TSelf SetValue(TValue value)
    {
        Value = value;
        return (TSelf)this;
    }

    public TSelf SetMinValue(TValue value)
    {
        MinValue = value;
        return (TSelf)this;
    }

    public TSelf SetMaxValue(TValue value)
    {
        MaxValue = value;
        return (TSelf)this;
    }

    public TSelf SetValueViewVisible(bool value)
    {
        ValueViewVisible = value;
        return (TSelf)this;
    }

    public TSelf SetValueViewWidth(float width)
    {
        ValueViewWidth = width;
        return (TSelf)this;
    }

    protected abstract TValue ConvertFloatToValue(float value);
    protected abstract float ConvertValueToFloat(TValue value);
    protected abstract string ConvertValueToString(TValue value);

    private void OnMoved(float value)
    {
        if (!_dismissSliderEvents)
            SetValue(ConvertFloatToValue(value), raiseEvent: true);
    }

    private void SetValue(TValue value, bool raiseEvent)
    {
        _value = value;
        _dismissSliderEvents = true;
        View.Slider.Value = ConvertValueToFloat(value);
        _dismissSliderEvents = false;
        View.Text = ConvertValueToString(value);
        if (raiseEvent)
            ValueChanged?.Invoke((TSelf)this);
    }
}
