namespace Tidemark.Game.Edition;

/// <summary>Words that no name may contain.</summary>
public sealed class ForbiddenWords
{
    private const string FileName = "ForbiddenWords.txt";
    private const char Comma = '、';

    private readonly HashSet<string> _words = new(StringComparer.OrdinalIgnoreCase);

    public ForbiddenWords()
    {
        using var lines = new StringReader(World.Current.Content.ReadText(FileName) ?? "");
        while (lines.ReadLine() is { } line)
        {
            if (!line.StartsWith("--", StringComparison.Ordinal))
                _words.UnionWith(line.Split(Comma).Select(Condense).Where(word => word.Length > 0));
        }
    }

    private static ForbiddenWords Current => World.Current.State<ForbiddenWords>();

    /// <summary>Whether the text contains a forbidden word, even with spaces in it.</summary>
    public static bool IsForbidden(string text)
    {
        var condensed = Condense(text);
        return Current._words.Any(word => condensed.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    public static string CheckedName(string name, string replacement) => IsForbidden(name) ? replacement : name;

    private static string Condense(string text) => string.Concat(text.Where(letter => !char.IsWhiteSpace(letter)));
}
