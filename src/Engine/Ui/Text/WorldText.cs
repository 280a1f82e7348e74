namespace Tidemark.Engine;

/// <summary>Text that stands in the world like a sign. It is read from the south, where the camera is.</summary>
public sealed class WorldText : Renderer
{
    /// <summary>Pixels for each metre at play distance, which the letters are drawn for.</summary>
    private const float PixelsPerMetre = 80;

    /// <summary>Outlines are measured as on a label of this size.</summary>
    private const float LabelSize = 36;

    [Authored(IsMain = true)] private string _value = "";
    [Authored] private float _size = 0.5f;          // metres
    [Authored] private Color _color = Color.White;
    [Authored] private Align _align = Align.Center;
    [Authored] private Font _font = Font.Heavy;

    private readonly DrawnSheet _sheet = new();
    private TextPainter? _painter;
    private bool _isStale = true;
    private int _seenAtlas;

    public string Value { get => _value; set => Change(ref _value, value); }
    public float Size { get => _size; set => Change(ref _size, value); }
    public Color Color { get => _color; set => Change(ref _color, value); }
    public Align Align { get => _align; set => Change(ref _align, value); }
    public Font Font { get => _font; set => Change(ref _font, value); }

    /// <summary>Turns round the words of a language that is read from the right.</summary>
    public Func<string, string>? Reorder { get; set => Change(ref field, value); }

    /// <summary>Lets the text be built anew before the next picture.</summary>
    public void MarkShape() => _isStale = true;

    protected internal override void PlaceShapes()
    {
        var atlas = World.Platform.Glyphs.Atlas;
        if (_isStale || atlas?.Version != _seenAtlas && atlas is not null)
        {
            Build();
            _isStale = false;
            _seenAtlas = atlas?.Version ?? 0;
            // Shown anew, it learns its bounds from the new letters.
            Hide(_sheet);
            Show(_sheet);
        }
        base.PlaceShapes();
    }

    private void Build()
    {
        var glyphs = World.Platform.Glyphs;
        _painter ??= new TextPainter(glyphs);
        _painter.SetText(_value, hasTags: true, _font, Reorder);
        _painter.Arrange(default, _size, _align, wraps: false, PixelsPerMetre);
        _sheet.Mesh.Clear();
        _sheet.Texture = glyphs.Atlas?.Texture;
        if (GetComponent<Outline>() is { IsActiveAndEnabled: true } outline)
            _painter.PaintBehind(_sheet.Mesh, outline.Color, outline.Width * _size / LabelSize, outline.Drop * _size / LabelSize);
        _painter.Paint(_sheet.Mesh, _color);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isStale = true;
    }
}
