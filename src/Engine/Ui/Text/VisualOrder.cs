namespace Tidemark.Engine;

/// <summary>Puts the characters of an Arabic or Hebrew line into the order in which they are drawn from the left.</summary>
public static class VisualOrder
{
    /// <param name="turn">Reverses words that are read from the right.</param>
    /// <param name="places">For each character of the result, gets the index that it had in the line.</param>
    public static string Arrange(ReadOnlySpan<char> line, Func<string, string> turn, Span<int> places)
    {
        var seen = new char[line.Length].AsSpan();
        var isMixed = HasLettersFromTheRight(line);
        var next = 0;
        for (var end = line.Length; end > 0;)
        {
            var start = end - 1;
            if (isMixed && IsBetweenPieces(line, start))
            {
                (seen[next], places[next]) = (Mirror(line[start]), start);
            }
            else
            {
                while (start > 0 && !(isMixed && IsBetweenPieces(line, start - 1)))
                    start--;
                var piece = line[start..end];
                turn(piece.ToString()).AsSpan(0, piece.Length).CopyTo(seen[next..]);
                Trace(piece, start, places[next..]);
            }
            next += end - start;
            end = start;
        }
        return seen.ToString();
    }

    /// <summary>Works out where <c>turn</c> has put each character of a piece.</summary>
    private static void Trace(ReadOnlySpan<char> piece, int offset, Span<int> places)
    {
        var next = 0;
        for (var end = piece.Length; end > 0;)
        {
            var start = end - 1;
            var isTurned = IsFromTheRight(piece[start]);
            while (start > 0 && IsFromTheRight(piece[start - 1]) == isTurned)
                start--;
            for (var i = 0; i < end - start; i++)
                places[next++] = offset + (isTurned ? end - 1 - i : start + i);
            end = start;
        }
    }

    /// <summary>Whether a space or punctuation mark is placed by itself. Turned round together with a word, it would stick to the wrong neighbour.</summary>
    private static bool IsBetweenPieces(ReadOnlySpan<char> line, int at)
    {
        if (!char.IsWhiteSpace(line[at]) && !char.IsPunctuation(line[at]))
            return false;
        var isAfterDigit = at > 0 && char.IsDigit(line[at - 1]);
        var isBeforeDigit = at + 1 < line.Length && char.IsDigit(line[at + 1]);
        if (!char.IsWhiteSpace(line[at]) && (isAfterDigit && isBeforeDigit || line[at] is '%' or '-' && (isAfterDigit || isBeforeDigit)))
            return false;
        var (before, after) = (at - 1, at + 1);
        while (before >= 0 && !char.IsLetter(line[before]))
            before--;
        while (after < line.Length && !char.IsLetterOrDigit(line[after]))
            after++;
        return before < 0 || after == line.Length || IsFromTheRight(line[before]) || IsFromTheRight(line[after]);
    }

    /// <summary>Turns a bracket round, so that it still opens towards the text inside.</summary>
    private static char Mirror(char letter)
    {
        const string Brackets = "()[]{}<>«»";
        return Brackets.IndexOf(letter) is >= 0 and var at ? Brackets[at ^ 1] : letter;
    }

    private static bool HasLettersFromTheRight(ReadOnlySpan<char> text)
    {
        foreach (var letter in text)
        {
            if (IsFromTheRight(letter))
                return true;
        }
        return false;
    }

    /// <summary>Whether the character is read from the right, as Arabic and Hebrew letters are. Their digits are read from the left.</summary>
    public static bool IsFromTheRight(char letter) =>
        !char.IsDigit(letter) && letter is (>= '\u0590' and < '\u0900') or (>= '\ufb1d' and < '\ufe00') or (>= '\ufe70' and < '\ufeff');
}
