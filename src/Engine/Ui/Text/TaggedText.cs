using System.Text;

namespace Tidemark.Engine;

/// <summary>Takes tags such as <c>&lt;b&gt;</c> and <c>&lt;color=red&gt;</c> out of a text.</summary>
internal sealed class TaggedText
{
    private readonly List<TextSpan> _spans = [];
    private readonly Stack<Color> _colors = [];

    public string Plain { get; private set; } = "";

    /// <summary>What the tags change, in the order of the text.</summary>
    public IReadOnlyList<TextSpan> Spans => _spans;

    public void Read(string value, bool hasTags)
    {
        _spans.Clear();
        Plain = value;
        if (!hasTags || !value.Contains('<'))
            return;

        _colors.Clear();
        var plain = new StringBuilder(value.Length);
        var (bold, start) = (0, 0);
        for (var at = 0; at < value.Length; at++)
        {
            var end = value[at] == '<' ? value.IndexOf('>', at) : -1;
            if (end < 0)
            {
                plain.Append(value[at]);
                continue;
            }
            // The span before the tag is made first, since the tag may change the colour.
            var before = new TextSpan(start, plain.Length, _colors.Count > 0 ? _colors.Peek() : null, bold > 0);
            if (!TryApply(value.AsSpan(at + 1, end - at - 1), ref bold))
            {
                plain.Append('<');
                continue;
            }
            Close(before);
            start = plain.Length;
            at = end;
        }
        Close(new TextSpan(start, plain.Length, _colors.Count > 0 ? _colors.Peek() : null, bold > 0));
        Plain = plain.ToString();
    }

    private void Close(TextSpan span)
    {
        if (span.End > span.Start && (span.Color is not null || span.IsBold))
            _spans.Add(span);
    }

    private bool TryApply(ReadOnlySpan<char> tag, ref int bold)
    {
        if (tag.Equals("b", StringComparison.OrdinalIgnoreCase))
        {
            bold++;
            return true;
        }
        if (tag.Equals("/b", StringComparison.OrdinalIgnoreCase))
            return bold > 0 && bold-- > 0;
        if (tag.Equals("/color", StringComparison.OrdinalIgnoreCase))
            return _colors.TryPop(out _);
        if (!tag.StartsWith("color=", StringComparison.OrdinalIgnoreCase) || !TryReadColor(tag[6..].Trim('"'), out var color))
            return false;
        _colors.Push(color);
        return true;
    }

    private static bool TryReadColor(ReadOnlySpan<char> text, out Color color)
    {
        if (text.StartsWith("#"))
            return Color.TryParse(text.ToString(), null, out color);
        var digits = text.ToString().ToLowerInvariant() switch
        {
            "aqua" or "cyan" => "00ffff",
            "black" => "000000",
            "blue" => "0000ff",
            "brown" => "a52a2a",
            "darkblue" => "0000a0",
            "fuchsia" or "magenta" => "ff00ff",
            "gray" or "grey" => "808080",
            "green" => "008000",
            "lightblue" => "add8e6",
            "lime" => "00ff00",
            "maroon" => "800000",
            "navy" => "000080",
            "olive" => "808000",
            "orange" => "ffa500",
            "purple" => "800080",
            "red" => "ff0000",
            "silver" => "c0c0c0",
            "teal" => "008080",
            "white" => "ffffff",
            "yellow" => "ffff00",
            _ => "",
        };
        return Color.TryParse(digits, null, out color);
    }
}
