using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A label. An <see cref="Outline"/> and a <see cref="Shadow"/> on the same object are drawn with it.</summary>
public sealed class Text : Graphic, ILayoutElement
{
    [Authored(IsMain = true)] private string _value = "";
    [Authored] private float _size = 36;
    [Authored] private Align _align = Align.Center;
    [Authored] private Font _font;
    [Authored] private bool _wraps = true;
    [Authored] private bool _hasTags = true;
    [Authored] private float _fitMin;
    [Authored] private float _fitMax;

    private Func<string, string>? _reorder;
    private TextPainter? _painter;
    private bool _isTextStale = true;

    /// <summary>Lets touches through to the widget on which the label stands.</summary>
    public Text() => IsTarget = false;

    public string Value { get => _value; set => Change(ref _value, value ?? ""); }

    public float Size { get => _size; set => Change(ref _size, value); }
    public Font Font { get => _font; set => Change(ref _font, value); }

    public Align Align
    {
        get => _align;
        set
        {
            if (_align != value)
                MarkShape();
            _align = value;
        }
    }

    /// <summary>Whether the text goes on in the next line where the box ends.</summary>
    public bool Wraps { get => _wraps; set => Change(ref _wraps, value); }

    /// <summary>Whether tags such as <c>&lt;b&gt;</c> and <c>&lt;color=red&gt;</c> change how the text looks.</summary>
    public bool HasTags { get => _hasTags; set => Change(ref _hasTags, value); }

    /// <summary>The least font size of a text that shrinks until it fits into its box; 0 for a text of fixed size.</summary>
    public float FitMin { get => _fitMin; set => Change(ref _fitMin, value); }

    /// <summary>Reverses each word of a language that is read from right to left; null for other languages.</summary>
    public Func<string, string>? Reorder { get => _reorder; set => Change(ref _reorder, value); }

    protected override Texture? Texture => World.Platform.Glyphs.Atlas?.Texture;

    private float LargestSize => _fitMin > 0 && _fitMax > 0 ? _fitMax : _size;

    /// <summary>The room that a text would take in this label, without showing it.</summary>
    public Vector2 Measure(string value, float width = float.PositiveInfinity)
    {
        var painter = new TextPainter(World.Platform.Glyphs);
        painter.SetText(value, _hasTags, _font, _reorder);
        return painter.Measure(LargestSize, width);
    }

    LayoutSize? ILayoutElement.GetWidth()
    {
        var width = Refresh().Measure(LargestSize, float.PositiveInfinity).X;
        return new LayoutSize(_wraps || _fitMin > 0 ? 0 : width, width);
    }

    LayoutSize? ILayoutElement.GetHeight()
    {
        var height = Refresh().Measure(LargestSize, _wraps ? Box.Rect.Width : float.PositiveInfinity).Y;
        return new LayoutSize(_fitMin > 0 ? 0 : height, height);
    }

    protected override void Build(UiMesh mesh)
    {
        var painter = Refresh();
        var room = Box.Rect;
        var size = _fitMin > 0 ? painter.FindSize(_fitMin, LargestSize, room.Size, _wraps) : _size;
        painter.Arrange(room, size, _align, _wraps, PixelsPerUnit);

        var outline = GetComponent<Outline>() is { IsActiveAndEnabled: true } line ? line : null;
        if (GetComponent<Shadow>() is { IsActiveAndEnabled: true } shadow)
            painter.PaintBehind(mesh, shadow.Color, outline?.Width ?? 0, shadow.Offset);
        if (outline is not null)
            painter.PaintBehind(mesh, outline.Color, outline.Width, outline.Drop);
        painter.Paint(mesh, Color);
    }

    private TextPainter Refresh()
    {
        _painter ??= new TextPainter(World.Platform.Glyphs);
        if (_isTextStale)
            _painter.SetText(_value, _hasTags, _font, _reorder);
        _isTextStale = false;
        return _painter;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isTextStale = true;
        MarkShape();
        if (Owner is not null)
            GetComponent<Box>()?.MarkLayout();
    }
}
