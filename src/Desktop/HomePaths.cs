namespace Tidemark.Desktop;

/// <summary>Hides the player's name in paths, so that he can send his log to others.</summary>
internal static class HomePaths
{
    private static readonly string Home = Path.TrimEndingDirectorySeparator(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify));

    public static string Hide(string text) => Hide(text, Home, Environment.UserName);

    /// <param name="home">The player's home folder, which becomes "~".</param>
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
