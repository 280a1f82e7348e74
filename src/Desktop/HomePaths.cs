namespace Tidemark.Desktop;

/// <summary>Takes the player's name out of texts that he may send to others: it stands in the path of nearly every file of his.</summary>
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
