using System.Numerics;

namespace Tidemark.Game;

public sealed partial class FennelText
{
    private const float LineHeight = 1.2f;          // times the font size

    private readonly List<Glyph> _glyphs = [];
    private readonly List<(Glyph Glyph, Vector2 Pen)> _placed = [];
    private FennelTextInfo? _lines;

    /// <summary>Width and height of all lines, in font pixels.</summary>
    public Vector2 Size => Lines is { } lines ? new Vector2(lines.MaxLength, Ascent + LineStep * (lines.String.Count - 1)) : Vector2.Zero;

    private float LineStep => _spacingY + MathF.Truncate(LineHeight * _fontSize);
    private float Ascent => Glyphs.GetCapitalHeight(_font) * _fontSize;
    private IGlyphSource Glyphs => World.Platform.Glyphs;

    /// <summary>The text in lines; null when there is nothing to show.</summary>
    private FennelTextInfo? Lines
    {
        get
        {
            if (IsStale)
                _lines = GetWrappedText();
            return _lines;
        }
    }

    protected override Atlas? Atlas => Glyphs.Atlas;

    protected override void PlaceShapes()
    {
        Sheet.Alpha = _color.A;
        base.PlaceShapes();
    }

    private FennelTextInfo? GetWrappedText()
    {
        if (_text.Length == 0 || _maxWidth < 0 || _maxHeight < 0)
            return null;
        var wrapper = new FennelTextWrapper(letter => Measure([letter]) + _spacingX)
        {
            MaxWidth = _maxWidth,
            MaxLines = _maxHeight == 0 ? int.MaxValue : LineStep > 0 ? (int)(_maxHeight / LineStep) : 0,
            BreakDigits = _breakDigits,
        };
        return wrapper.Wrap(_text);
    }

    private float Measure(ReadOnlySpan<char> letters)
    {
        _glyphs.Clear();
        Glyphs.Shape(letters, _font, _glyphs);
        return _glyphs.Sum(glyph => glyph.Advance) * _fontSize;
    }

    protected override void Build()
    {
        _lines = GetWrappedText();
        if (_lines is null)
            return;
        PlaceLetters(_lines);
        // All shadows are drawn first, then the outlines, so that no shadow falls on a neighbouring letter.
        if (IsShadowActive)
            Paint(_shadowColor, 0, _shadowOffset);
        if (IsOutlineActive)
            Paint(_outlineColor, _outlineSize, Vector2.Zero);
        Paint(_color.WithAlpha(1), 0, Vector2.Zero);
    }

    private void PlaceLetters(FennelTextInfo lines)
    {
        _placed.Clear();
        var height = LineStep * (lines.String.Count - 1);
        var pen = new Vector2(0, _vertical switch
        {
            VerticalAlignment.Top => height,
            VerticalAlignment.Bottom => -Ascent,
            _ => (height - Ascent) / 2,
        });
        for (var i = 0; i < lines.String.Count; i++)
        {
            pen.X = _horizontal switch
            {
                HorizontalAlignment.Left => 0,
                HorizontalAlignment.Right => -lines.Length[i],
                _ => -lines.Length[i] / 2,
            };
            _glyphs.Clear();
            Glyphs.Shape(lines.String[i], _font, _glyphs);
            foreach (var glyph in _glyphs)
            {
                _placed.Add((glyph, pen + glyph.Offset * _fontSize));
                pen.X += glyph.Advance * _fontSize + _spacingX;
            }
            pen.Y -= LineStep;
        }
    }

    private void Paint(Color color, float outline, Vector2 offset)
    {
        foreach (var (glyph, pen) in _placed)
        {
            var picture = Glyphs.Find(glyph, _fontSize * _characterSize * PixelsPerMetre, outline / _fontSize);
            if (picture.Place.Width <= 0)
                continue;
            var place = new Rect(pen + offset + picture.Place.Min * _fontSize, pen + offset + picture.Place.Max * _fontSize);
            Sheet.Mesh.AddQuad(new Rect(place.Min * _characterSize, place.Max * _characterSize), picture.Texture, color);
        }
    }
}
