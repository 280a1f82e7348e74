namespace Tidemark.Game;

/// <summary>A label. It is pale while the widget that it describes cannot be used.</summary>
public sealed class ConsoleText : SizedWidgetView, IGroupListener
{
    private const float HeldBackAlpha = 0.3f;

    [Authored] private Text _text = null!;

    private Color? _color;
    private bool _isUsable = true;

    public string Text { get => _text.Value; set => _text.Value = value; }
    public Align TextAlignment { get => _text.Align; set => _text.Align = value; }

    public Color Color
    {
        get => _color ??= _text.Color;
        set
        {
            _color = value;
            ShowColor();
        }
    }

    /// <summary>Whether the widget that the label describes is enabled.</summary>
    public bool Usable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowColor();
        }
    } = true;

    public static ConsoleText Create(string text = "")
    {
        var label = InternalResources.CreateFromResource<ConsoleText>("Controls/ConsoleText");
        label.Text = text;
        return label;
    }

    public ConsoleText SetTextAlignment(Align alignment)
    {
        TextAlignment = alignment;
        return this;
    }

    public ConsoleText SetColor(Color color)
    {
        Color = color;
        return this;
    }

    public void OnGroupChanged()
    {
        if (_isUsable == GetParentsAllowInteractions())
            return;
        _isUsable = !_isUsable;
        ShowColor();
    }

    private void ShowColor() => _text.Color = Usable && _isUsable ? Color : Color.WithAlpha(Color.A * HeldBackAlpha);
}
