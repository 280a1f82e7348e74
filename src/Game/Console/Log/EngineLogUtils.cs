namespace Tidemark.Game;

/// <summary>Writes messages of the log as text.</summary>
internal static class EngineLogUtils
{
    private const int LongestMessage = 15000;

    /// <summary>The colour of a message in the list, which has a dark background. Null leaves the text in its usual colour.</summary>
    public static string? GetRichTextColorTag(LogType type) => type switch
    {
        LogType.Error or LogType.Assert or LogType.Exception => "<color=#ff8080>",
        LogType.Warning => "<color=yellow>",
        _ => null,
    };

    public static string GetRecordTypeName(LogType type) => type == LogType.Log ? "Info" : type.ToString();

    public static string TruncateMessageIfRequired(string text) => text.Length > LongestMessage ? text[..LongestMessage] + "<truncated>" : text;

    /// <summary>The first line that is not blank.</summary>
    public static ReadOnlySpan<char> GetFirstLine(ReadOnlySpan<char> text)
    {
        text = text.TrimStart();
        return text.IndexOf('\n') is >= 0 and var end ? text[..end].TrimEnd() : text;
    }

    public static ReadOnlySpan<char> GetTopFrame(string stackTrace)
    {
        foreach (var line in stackTrace.AsSpan().EnumerateLines())
        {
            if (line.TrimStart().StartsWith("at ", StringComparison.Ordinal))
                return line.Trim();
        }
        return GetFirstLine(stackTrace);
    }
}
