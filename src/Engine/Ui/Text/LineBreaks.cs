namespace Tidemark.Engine;

/// <summary>Tells where a line of text may end.</summary>
internal static class LineBreaks
{
    /// <summary>Characters that never begin a line: closing marks, and the small letters that belong to the one before.</summary>
    private const string Closing = "!%),.:;?]}»”’…‐–—‥℃‰、。，．・：；？！ー゛゜ヽヾゝゞ々）〕］｝〉》」』】〙〗〟～"
        + "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ";

    /// <summary>Characters that never end a line.</summary>
    private const string Opening = "([{«“‘（〔［｛〈《「『【〘〖〝￥＄￡";

    public static bool IsSpace(char letter) => letter is ' ' or '\t' or '\u3000' or '\u200b';

    /// <summary>Whether a new line may begin at this place, which lies between two whole characters.</summary>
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

    /// <summary>No-break spaces and the like, which hold both sides together.</summary>
    private static bool IsJoiner(char letter) => letter is '\u00a0' or '\u202f' or '\u2007' or '\u2060' or '\ufeff';

    /// <summary>Chinese characters, kana and emoji need no space between them. Korean has spaces and breaks there.</summary>
    private static bool IsFree(char letter) =>
        letter is (>= '\u2e80' and < '\ua000') or (>= '\uf900' and < '\ufb00') or (>= '\uff01' and < '\uffe0') || char.IsSurrogate(letter);
}
