namespace Tidemark.Game;

/// <summary>A line with a knob, and its value beside it.</summary>
public sealed class SliderView : SizedWidgetView
{
    [Authored] private Slider _slider = null!;
    [Authored] private Text _value = null!;

    private float? _valueWidth;
    private bool _isValueVisible = true;

    public Slider Slider => _slider;
    public string Text { get => _value.Value; set => _value.Value = value; }

    public float ValueViewWidth
    {
        get => _valueWidth ??= _value.Box.Size.X;
        set
        {
            _valueWidth = value;
            Arrange();
        }
    }

    public bool ValueViewVisible
    {
        get => _isValueVisible;
        set
        {
            _isValueVisible = value;
            Arrange();
        }
    }

    public static SliderView Create() => InternalResources.CreateFromResource<SliderView>("Controls/SliderView");

    /// <summary>Lets the line end where the number begins.</summary>
    private void Arrange()
    {
        var width = _isValueVisible ? ValueViewWidth : 0;
        var line = Slider.GetComponent<Box>()!;
        line.OffsetMax = line.OffsetMax with { X = -width };
        _value.SceneObject.SetActive(_isValueVisible);
        _value.Box.Pin(Edge.Right, 0, ValueViewWidth);
    }
}
