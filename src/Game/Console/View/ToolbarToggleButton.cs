namespace Tidemark.Game;

/// <summary>A switch in the toolbar or on the page of the log.</summary>
public sealed class ToolbarToggleButton : Component, IConsoleDashboardWidget
{
    [Authored] private LoomButton _button = null!;
    [Authored] private Plate _background = null!;
    [Authored] private Image _icon = null!;
    [Authored] private Text _topText = null!;
    [Authored] private Text _bottomText = null!;
    [Authored] private Color _colorOn = Color.White;
    [Authored] private Color _colorOff = Color.White;

    private bool _value;

    /// <summary>Raised when the developer has pressed the switch, but not when code has set it.</summary>
    public event Action<ToolbarToggleButton>? ValueChanged;

    public Box RectTransform => GetComponent<Box>()!;
    public bool Visible { get => _button.SceneObject.IsActive; set => _button.SceneObject.SetActive(value); }
    public bool Value { get => _value; set => SetValue(value, raiseEvent: false); }
    public string TopText { get => _topText.Value; set => Show(_topText, value); }
    public string BottomText { get => _bottomText.Value; set => Show(_bottomText, value); }

    public Sprite? Icon
    {
        get => _icon.Sprite;
        set
        {
            _icon.Sprite = value;
            _icon.SceneObject.SetActive(value is not null);
        }
    }

    public void SetValue(bool value, bool raiseEvent)
    {
        if (_value == value)
            return;
        _value = value;
        ShowValue();
        if (raiseEvent)
            ValueChanged?.Invoke(this);
    }

    public ToolbarToggleButton SetValue(bool value)
    {
        Value = value;
        return this;
    }

    public ToolbarToggleButton SetIcon(Sprite? icon)
    {
        Icon = icon;
        return this;
    }

    public ToolbarToggleButton SetTopText(string text)
    {
        TopText = text;
        return this;
    }

    public ToolbarToggleButton SetBottomText(string text)
    {
        BottomText = text;
        return this;
    }

    protected override void OnCreated()
    {
        _button.OnClick += () => SetValue(!_value, raiseEvent: true);
        TopText = _topText.Value;
        BottomText = _bottomText.Value;
        Icon = _icon.Sprite;
        ShowValue();
    }

    private static void Show(Text label, string text)
    {
        label.Value = text;
        label.SceneObject.SetActive(text.Length > 0);
    }

    private void ShowValue() => _background.Color = _value ? _colorOn : _colorOff;
}
