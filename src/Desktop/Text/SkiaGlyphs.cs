using System.Globalization;
using System.Numerics;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;
using Font = Tidemark.Engine.Font;
using TextBuffer = HarfBuzzSharp.Buffer;

namespace Tidemark.Desktop.Text;

/// <summary>Finds the glyphs of a text in the fonts of the game and the system, and keeps pictures of the glyphs.</summary>
internal sealed class SkiaGlyphs(FontShelf fonts, Atlas atlas) : IGlyphSource, IDisposable
{
    /// <summary>Stands in place of a font's number when no font has the letter. The player sees a box then.</summary>
    private const int Missing = -1;

    /// <summary>The largest size in pixels; larger letters are stretched.</summary>
    private const int LargestSize = 200;

    private readonly Dictionary<Key, Entry> _pictures = [];
    private readonly TextBuffer _letters = new();
    private readonly GlyphPainter _painter = new();
    private int _generation;

    public Atlas Atlas => atlas;

    /// <summary>The same for all fonts, since labels must not move with the language.</summary>
    public float GetCapitalHeight(Font font) => 0.62f;

    public void Shape(ReadOnlySpan<char> text, Font font, List<Glyph> glyphs)
    {
        var isJapanese = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName == "ja" || text.ContainsAnyInRange('\u3040', '\u30ff');
        var (start, number, isTurned) = (0, -2, false);
        for (var at = 0; at < text.Length;)
        {
            var length = MeasureCharacter(text[at..]);
            Rune.DecodeFromUtf16(text[at..], out var letter, out _);
            // Tabs, line ends and joiners are not seen, so any font will do.
            var isHidden = Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.Format;
            var next = isHidden && number >= 0 ? number : fonts.Find(isHidden ? new Rune(' ') : letter, font, number, isJapanese);
            var turns = VisualOrder.IsFromTheRight(text[at]);
            if (at > 0 && (next != number || turns != isTurned))
            {
                ShapeRun(text, start, at, number, isTurned, glyphs);
                start = at;
            }
            (number, isTurned) = (next, turns);
            at += length;
        }
        if (text.Length > 0)
            ShapeRun(text, start, text.Length, number, isTurned, glyphs);
    }

    public GlyphPicture Find(Glyph glyph, float pixels, float outline = 0)
    {
        var size = ToStep(pixels);
        var key = new Key(glyph.Face, glyph.Id, size, (int)MathF.Ceiling(outline * size * 4));
        if (_generation != atlas.Generation || !_pictures.TryGetValue(key, out var entry))
        {
            entry = Draw(key);
            // To make room the atlas may have dropped all other pictures.
            if (_generation != atlas.Generation)
                _pictures.Clear();
            _generation = atlas.Generation;
            _pictures[key] = entry;
        }
        return entry.Area.IsEmpty ? default : new GlyphPicture(entry.Place, atlas.Locate(entry.Area), entry.HasColors);
    }

    public void Dispose()
    {
        _letters.Dispose();
        _painter.Dispose();
        fonts.Dispose();
    }

    /// <summary>
    /// How many chars the first character of the text has. The text is in the order of the screen, where an Arabic mark stands before its letter.
    /// So a mark never belongs to the character before it.
    /// </summary>
    private static int MeasureCharacter(ReadOnlySpan<char> text)
    {
        var length = StringInfo.GetNextTextElementLength(text);
        for (var i = 1; i < length; i++)
        {
            if (VisualOrder.IsFromTheRight(text[i]))
                return i;
        }
        return length;
    }

    private void ShapeRun(ReadOnlySpan<char> text, int start, int end, int number, bool isTurned, List<Glyph> glyphs)
    {
        if (number == Missing)
        {
            for (var at = start; at < end; at += StringInfo.GetNextTextElementLength(text[at..end]))
                glyphs.Add(new Glyph(Missing, 0, at, GlyphPainter.BoxAdvance, Vector2.Zero));
            return;
        }
        var run = text[start..end].ToArray();
        foreach (ref var letter in run.AsSpan())
        {
            if (char.IsControl(letter))
                letter = letter == '\t' ? ' ' : '\u200b';
        }
        // The font needs Arabic and Hebrew letters in reading order.
        if (isTurned)
            Array.Reverse(run);
        _letters.ClearContents();
        _letters.AddUtf16(run.AsSpan());
        _letters.GuessSegmentProperties();
        _letters.Direction = isTurned ? Direction.RightToLeft : Direction.LeftToRight;
        fonts[number].Shape(_letters, number, at => isTurned ? end - 1 - at : start + at, glyphs);
    }

    private Entry Draw(Key key)
    {
        using var font = key.Face == Missing ? new SKFont() : fonts[key.Face].At(key.Size);
        using var shape = key.Face == Missing ? GlyphPainter.MakeBox(key.Size) : font.GetGlyphPath((ushort)key.Id);
        var outline = key.Outline / 4f;
        SKRect bounds;
        if (shape is null)
            font.MeasureText([(ushort)key.Id], out bounds);
        else
            bounds = shape.TightBounds;
        if (bounds.IsEmpty)
            return default;
        // One clear pixel all around keeps the edges smooth.
        bounds.Inflate(outline + 1, outline + 1);
        var pixels = SKRectI.Ceiling(bounds, outwards: true);
        var area = atlas.Reserve(pixels.Width, pixels.Height);
        atlas.Write(area, _painter.Paint(font, key.Id, shape, pixels, outline));
        var place = new Rect(new Vector2(pixels.Left, -pixels.Bottom) / key.Size, new Vector2(pixels.Right, -pixels.Top) / key.Size);
        return new Entry(area, place, shape is null);
    }

    /// <summary>Rounds a size, so that a growing label does not fill the atlas.</summary>
    private static int ToStep(float pixels)
    {
        var step = pixels switch { <= 32 => 1, <= 64 => 2, <= 128 => 4, _ => 8 };
        return Math.Clamp((int)MathF.Ceiling(pixels / step - 0.01f) * step, 6, LargestSize);
    }

    private readonly record struct Key(int Face, int Id, int Size, int Outline);

    private readonly record struct Entry(PixelArea Area, Rect Place, bool HasColors);
}
