namespace Tidemark.Engine;

/// <summary>Tells where a line of text may end.</summary>
internal static class LineBreaks
{
    /// <summary>Characters that should not begin a line, such as closing marks.</summary>
    private const string Closing = "!%),.:;?]}»”’…‐–—‥℃‰、。，．・：；？！ー゛゜ヽヾゝゞ々）〕］｝〉》」』】〙〗〟～"
        + "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";

    /// <summary>Characters that should not end a line.</summary>
    private const string Opening = "([{«“‘（〔［｛〈《「『【〘〖〝￥＄￡";

    public static bool IsSpace(char letter) => letter is ' ' or '\t' or '\u3000' or '\u200b';

    /// <summary>Whether a new line may begin at this character.</summary>
    public static bool IsAllowed(ReadOnlySpan<char> text, int at)
    {
        if (at <= 0 || at >= text.Length)
            return false;
        var (before, after) = (text[at - 1], text[at]);
        if (IsSpace(after) || Closing.Contains(after))
            return false;
        if (IsSpace(before))
            return true;
        if (IsJoiner(before) || IsJoiner(after) || Opening.Contains(before))
            return false;
        if (before == '-')
            return at > 1 && char.IsLetter(text[at - 2]) && char.IsLetter(after);
        return IsFree(before) || IsFree(after);
    }

    /// <summary>No-break spaces and the like.</summary>
    private static bool IsJoiner(char letter) => letter is '\u00a0' or '\u202f' or '\u2007' or '\u2060' or '\ufeff';

    /// <summary>Chinese characters, kana, emoji and the like, which need no space between them.</summary>
    private static bool IsFree(char letter) =>
        letter is (>= '\u2e80' and < '\ua000') or (>= '\uf900' and < '\ufb00') or (>= '\uff01' and < '\uffe0') || char.IsSurrogate(letter);
}
