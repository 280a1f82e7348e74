namespace Tidemark.Desktop;

/// <summary>Keeps the player's name out of what he may send to others: it stands in the path of nearly every file of his.</summary>
internal static class HomePaths
{
    private static readonly string Home = Path.TrimEndingDirectorySeparator(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile, Environment.SpecialFolderOption.DoNotVerify));

    public static string Hide(string text) => Hide(text, Home, Environment.UserName);

    /// <param name="text">What may hold paths.</param>
    /// <param name="home">The player's folder; it becomes "~".</param>
    /// <param name="user">His name, which other disks have in their paths too.</param>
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
