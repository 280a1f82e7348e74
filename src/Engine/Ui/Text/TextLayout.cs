using System.Globalization;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>A text that can be broken into lines of any width. Lengths are given in font sizes: 2 means twice the font size. Only <see cref="FindSize"/> takes units.</summary>
internal sealed class TextLayout(IGlyphSource source)
{
    /// <summary>The height from one line to the next.</summary>
    public const float LineHeight = 1.2f;

    /// <summary>Tolerance for rounding, so that a text fits into the width that was measured for it.</summary>
    private const float Tolerance = 0.001f;

    private readonly List<TextLine> _lines = [];

    /// <summary>The glyphs of all paragraphs, each paragraph from left to right.</summary>
    private readonly List<Glyph> _glyphs = [];

    /// <summary>The width of the text up to each character.</summary>
    private float[] _reach = [0];

    private string _text = "";
    private Font _font;
    private Func<string, string>? _reorder;

    public IReadOnlyList<TextLine> Lines => _lines;

    /// <summary>The width of the longest line.</summary>
    public float Width { get; private set; }

    public float Height => _lines.Count * LineHeight;

    /// <summary>Whether a word was longer than a line.</summary>
    public bool HasCutWords { get; private set; }

    /// <param name="reorder">Reverses words that are read from the right; null for a language that is read from the left.</param>
    public void SetText(string text, Font font, Func<string, string>? reorder)
    {
        (_text, _font, _reorder) = (text, font, reorder);
        _glyphs.Clear();
        if (_reach.Length <= text.Length)
            _reach = new float[text.Length + 1];
        Array.Clear(_reach);
        for (var start = 0; start <= text.Length;)
        {
            var end = FindParagraphEnd(start);
            Shape(start, end, _glyphs);
            start = end + 1;
        }
        foreach (var glyph in _glyphs)
            _reach[glyph.Character + 1] += glyph.Advance;
        for (var i = 1; i <= text.Length; i++)
            _reach[i] += _reach[i - 1];
    }

    /// <summary>Breaks the text into lines of at most this width. Only a single letter may be wider.</summary>
    public void Break(float width)
    {
        _lines.Clear();
        HasCutWords = false;
        Width = 0;
        for (var start = 0; start <= _text.Length && _text.Length > 0;)
        {
            var end = FindParagraphEnd(start);
            BreakParagraph(start, end, width + Tolerance);
            start = end + 1;
        }
    }

    /// <summary>Makes the text narrower without adding a line, so that the last line seldom holds a single word.</summary>
    public void Balance()
    {
        const int Steps = 6;
        var count = _lines.Count;
        if (count < 2 || HasCutWords)
            return;
        var (low, high) = (Width / 2, Width);
        for (var i = 0; i < Steps; i++)
        {
            var middle = (low + high) / 2;
            Break(middle);
            (low, high) = _lines.Count > count || HasCutWords ? (middle, high) : (low, middle);
        }
        Break(high);
    }

    /// <summary>The largest whole font size at which the text fits into a room. If no size fits, the least one.</summary>
    public float FindSize(float least, float most, float width, float height, bool wraps)
    {
        var (low, high) = (MathF.Ceiling(least), MathF.Max(MathF.Floor(most), least));
        while (low < high)
        {
            var size = MathF.Ceiling((low + high) / 2);
            Break(wraps ? width / size : float.PositiveInfinity);
            if (!HasCutWords && Width * size <= width + Tolerance * size && Height * size <= height + Tolerance * size)
                low = size;
            else
                high = size - 1;
        }
        return low;
    }

    /// <summary>Adds the glyphs of a line, from left to right.</summary>
    public void GetGlyphs(TextLine line, List<Glyph> glyphs)
    {
        if (_reorder is not null)
        {
            // Words can be put into visual order only line by line, so each line is shaped again.
            Shape(line.Start, line.End, glyphs);
            return;
        }
        foreach (var glyph in CollectionsMarshal.AsSpan(_glyphs))
        {
            if (glyph.Character >= line.Start && glyph.Character < line.End)
                glyphs.Add(glyph);
        }
    }

    private int FindParagraphEnd(int start) => _text.IndexOf('\n', start) is >= 0 and var end ? end : _text.Length;

    private void Shape(int start, int end, List<Glyph> glyphs)
    {
        var first = glyphs.Count;
        var logical = _text.AsSpan(start, end - start);
        if (_reorder is null)
        {
            source.Shape(logical, _font, glyphs);
            foreach (ref var glyph in CollectionsMarshal.AsSpan(glyphs)[first..])
                glyph = glyph with { Character = glyph.Character + start };
            return;
        }
        var places = new int[logical.Length];
        source.Shape(VisualOrder.Arrange(logical, _reorder, places), _font, glyphs);
        foreach (ref var glyph in CollectionsMarshal.AsSpan(glyphs)[first..])
            glyph = glyph with { Character = start + places[glyph.Character] };
    }

    private void BreakParagraph(int start, int end, float width)
    {
        // 'fits' is the last place where the line could end, 'at' the place behind the character that is tried now.
        var fits = start;
        var hasLine = false;
        for (var at = start; at < end;)
        {
            at += StringInfo.GetNextTextElementLength(_text.AsSpan(at, end - at));
            if (at < end && !LineBreaks.IsAllowed(_text.AsSpan(0, end), at))
            {
                if (fits > start || Measure(start, at) <= width)
                    continue;
            }
            if (Measure(start, at) <= width)
            {
                fits = at;
                continue;
            }
            if (fits == start)
            {
                // The word alone is longer than a line, so it is cut.
                HasCutWords = true;
                fits = FindCut(start, at, width);
            }
            AddLine(start, fits);
            hasLine = true;
            at = start = fits;
        }
        if (start < end || !hasLine)
            AddLine(start, end);
    }

    private int FindCut(int start, int end, float width)
    {
        var cut = start + StringInfo.GetNextTextElementLength(_text.AsSpan(start, end - start));
        while (cut < end)
        {
            var next = cut + StringInfo.GetNextTextElementLength(_text.AsSpan(cut, end - cut));
            if (Measure(start, next) > width)
                break;
            cut = next;
        }
        return cut;
    }

    private void AddLine(int start, int end)
    {
        end = TrimEnd(start, end);
        var line = new TextLine(start, end, _reach[end] - _reach[start]);
        Width = MathF.Max(Width, line.Width);
        _lines.Add(line);
    }

    private float Measure(int start, int end) => _reach[TrimEnd(start, end)] - _reach[start];

    private int TrimEnd(int start, int end)
    {
        while (end > start && LineBreaks.IsSpace(_text[end - 1]))
            end--;
        return end;
    }
}
