namespace Tidemark.Engine;

/// <summary>Text that stands in the world like a sign.</summary>
public sealed class WorldText : AtlasRenderer
{
    /// <summary>The width of an <see cref="Outline"/> is given for letters of this font size. Here it is scaled to the size of the text.</summary>
    private const float LabelSize = 36;

    [Authored(IsMain = true)] private string _value = "";
    [Authored] private float _size = 0.5f;          // metres
    [Authored] private Color _color = Color.White;
    [Authored] private Align _align = Align.Center;
    [Authored] private Font _font = Font.Heavy;

    private TextPainter? _painter;

    public string Value { get => _value; set => Change(ref _value, value); }
    public float Size { get => _size; set => Change(ref _size, value); }
    public Color Color { get => _color; set => Change(ref _color, value); }
    public Align Align { get => _align; set => Change(ref _align, value); }
    public Font Font { get => _font; set => Change(ref _font, value); }

    /// <summary>Reverses words that are read from the right.</summary>
    public Func<string, string>? Reorder { get; set => Change(ref field, value); }

    protected override Atlas? Atlas => World.Platform.Glyphs.Atlas;

    protected override void Build()
    {
        var glyphs = World.Platform.Glyphs;
        _painter ??= new TextPainter(glyphs);
        _painter.SetText(_value, hasTags: true, _font, Reorder);
        _painter.Arrange(default, _size, _align, wraps: false, PixelsPerMetre);
        if (GetComponent<Outline>() is { IsActiveAndEnabled: true } outline)
            _painter.PaintBehind(Sheet.Mesh, outline.Color, outline.Width * _size / LabelSize, outline.Drop * _size / LabelSize);
        _painter.Paint(Sheet.Mesh, _color);
    }
}
