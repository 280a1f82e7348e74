using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Tidemark.Game;

/// <summary>
/// A text that appears letter by letter. The letters still to come are there already, in the colour of the speech bubble, so that no word
/// jumps into another line while it is written.
/// </summary>
internal sealed partial class TypedText
{
    private const string Unrevealed = "<color=#f5f3e6>";            // the colour of the bubble
    private const string End = "</color>";

    private const float LeastTime = 2.5f;                           // seconds
    private const float LetterTime = 0.08f;                         // seconds
    private const char FirstSign = '\u2E80';                        // letters from here on take twice as long to read: Chinese, Japanese, Korean

    private readonly string _text;
    private readonly List<int> _steps = [];                         // where the text is cut to show one letter more

    public TypedText(string text)
    {
        _text = text;
        // A letter may consist of several characters, as emoji do. Tags do not count as letters.
        for (var at = 0; at < text.Length;)
        {
            if (Tag().Match(text, at) is { Success: true } tag)
            {
                at += tag.Length;
                continue;
            }
            at += StringInfo.GetNextTextElementLength(text, at);
            _steps.Add(at);
        }
    }

    /// <summary>How many letters the text has.</summary>
    public int Length => _steps.Count;

    /// <summary>Seconds that even a slow reader needs for the text.</summary>
    public float ReadingTime => MathF.Max(LeastTime, (Length + _steps.Count(end => _text[end - 1] >= FirstSign)) * LetterTime);

    /// <summary>The text, with only so many letters to be seen.</summary>
    public string Show(int letters)
    {
        if (letters >= Length)
            return _text;
        var cut = letters == 0 ? 0 : _steps[letters - 1];
        // Colour tags in the hidden part would make it visible, so they are taken out.
        return new StringBuilder(_text, 0, cut, _text.Length + Unrevealed.Length + End.Length)
            .Append(Unrevealed).Append(ColorTag().Replace(_text[cut..], "")).Append(End)
            .Append(CloseColors(_text[..cut])).ToString();
    }

    /// <summary>Closes the colour tags that are open in the shown part: their ends stood in the hidden part.</summary>
    private static string CloseColors(string shown)
    {
        var open = 0;
        foreach (var tag in ColorTag().EnumerateMatches(shown))
            open += shown[tag.Index + 1] == '/' ? -1 : 1;
        return string.Concat(Enumerable.Repeat(End, Math.Max(0, open)));
    }

    [GeneratedRegex(@"\G</?(b|color)(=[^>]*)?>", RegexOptions.IgnoreCase)]
    private static partial Regex Tag();

    [GeneratedRegex(@"</?color(=[^>]*)?>", RegexOptions.IgnoreCase)]
    private static partial Regex ColorTag();
}
