namespace Tidemark.Desktop;

/// <summary>Takes the player's name out of the paths in a text that he may send to others, such as the log.</summary>
internal static class HomePaths
{
    private static readonly string Home = Path.TrimEndingDirectorySeparator(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify));

    public static string Hide(string text) => Hide(text, Home, Environment.UserName);

    /// <param name="text">A text that may hold paths.</param>
    /// <param name="home">The player's folder; it becomes "~".</param>
    /// <param name="user">The player's name, which also stands in paths on other disks.</param>
    public static string Hide(string text, string home, string user)
    {
        if (home.Length > 1)
            text = text.Replace(home, "~", StringComparison.OrdinalIgnoreCase);
        if (user.Length == 0)
            return text;
        foreach (var separator in "/\\")
            text = text.Replace($"{separator}{user}{separator}", $"{separator}~{separator}", StringComparison.OrdinalIgnoreCase);
        return text;
    }
}
