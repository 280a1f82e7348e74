using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Breaks a text into lines and draws its letters.</summary>
internal sealed class TextPainter(IGlyphSource source)
{
    /// <summary>How much thicker bold letters are on each side, as a part of the font size.</summary>
    private const float BoldWeight = 0.006f;

    private readonly TaggedText _text = new();
    private readonly TextLayout _layout = new(source);
    private readonly List<Glyph> _line = [];
    private readonly List<PlacedGlyph> _glyphs = [];
    private Font _font;
    private float _size;
    private float _pixelsPerUnit;

    public void SetText(string value, bool hasTags, Font font, Func<string, string>? reorder)
    {
        _font = font;
        _text.Read(value, hasTags);
        _layout.SetText(_text.Plain, font, reorder);
    }

    /// <summary>Breaks the text into lines and tells how much room they take.</summary>
    public Vector2 Measure(float size, float width)
    {
        _layout.Break(size > 0 ? width / size : 0);
        return new Vector2(_layout.Width, _layout.Height) * size;
    }

    /// <inheritdoc cref="TextLayout.FindSize"/>
    public float FindSize(float least, float most, Vector2 room, bool wraps) => _layout.FindSize(least, most, room.X, room.Y, wraps);

    public void Arrange(Rect room, float size, Align align, bool wraps, float pixelsPerUnit)
    {
        (_size, _pixelsPerUnit) = (size, pixelsPerUnit);
        _glyphs.Clear();
        var block = Measure(size, wraps ? room.Width : float.PositiveInfinity);
        var part = align.ToFraction();
        if (part.X == 0.5f)
            _layout.Balance();
        var top = float.Lerp(room.Min.Y + block.Y, room.Max.Y, part.Y);
        // The eye takes the middle of the capitals for the middle of a line.
        var baseLine = top - (TextLayout.LineHeight + source.GetCapitalHeight(_font)) / 2 * size;
        foreach (var line in _layout.Lines)
        {
            _line.Clear();
            _layout.GetGlyphs(line, _line);
            var width = 0f;
            foreach (var glyph in _line)
                width += glyph.Advance;
            var pen = new Vector2(float.Lerp(room.Min.X, room.Max.X - width * size, part.X), baseLine);
            foreach (var glyph in _line)
            {
                _glyphs.Add(new PlacedGlyph(glyph, pen + glyph.Offset * size));
                pen.X += glyph.Advance * size;
            }
            baseLine -= TextLayout.LineHeight * size;
        }
    }

    public void Paint(UiMesh mesh, Color color) => Paint(mesh, color, 0, Vector2.Zero, isBehind: false);

    /// <summary>Draws the outline or the shadow behind the letters.</summary>
    public void PaintBehind(UiMesh mesh, Color color, float outline, Vector2 offset) => Paint(mesh, color, outline, offset, isBehind: true);

    private void Paint(UiMesh mesh, Color color, float outline, Vector2 offset, bool isBehind)
    {
        foreach (var (glyph, pen) in _glyphs)
        {
            var span = FindSpan(glyph.Character);
            var picture = source.Find(glyph, _size * _pixelsPerUnit, outline / _size + (span.IsBold ? BoldWeight : 0));
            var shown = (isBehind ? color : span.Color ?? color) with { A = color.A * (span.Color?.A ?? 1) };
            if (picture.Place.Width <= 0 || shown.A <= 0)
                continue;
            if (picture.HasColors && !isBehind)
                shown = Color.White.WithAlpha(shown.A);
            var origin = pen + offset;
            mesh.AddQuad(new Rect(origin + picture.Place.Min * _size, origin + picture.Place.Max * _size), picture.Texture, shown);
        }
    }

    private TextSpan FindSpan(int character)
    {
        foreach (var span in _text.Spans)
        {
            if (character >= span.Start && character < span.End)
                return span;
        }
        return default;
    }
}
