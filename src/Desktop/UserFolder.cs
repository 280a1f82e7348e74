namespace Tidemark.Desktop;

/// <summary>The folders in which the game keeps its files; <c>--data</c> replaces that of the saves. Nothing here creates them, or checks whether they can be written.</summary>
internal static class UserFolder
{
    private const string Name = "Tidemark";
    private const string BakedName = "Baked";

    /// <summary>This player's saves, preferences and log.</summary>
    public static string Path { get; } = Combine(Find(Environment.SpecialFolder.LocalApplicationData));

    /// <summary>Meshes, icons and other things that were made from content, so that the next start need not make them again.</summary>
    public static string Baked { get; } = System.IO.Path.Combine(Combine(FindCaches()), BakedName);

    /// <summary>
    /// Removes baked content that earlier versions kept beside the saves, where neither the system nor the player would delete it.
    /// </summary>
    public static void RemoveOldBakes()
    {
        var old = System.IO.Path.Combine(Path, BakedName);
        try
        {
            if (old != Baked && Directory.Exists(old))
                Directory.Delete(old, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old baked content is still there: {error.Message}");
        }
    }

    /// <summary>The system's folder for files that may be thrown away. Windows has none, so there they lie beside the saves.</summary>
    private static string FindCaches()
    {
        if (OperatingSystem.IsWindows())
            return Find(Environment.SpecialFolder.LocalApplicationData);
        if (!OperatingSystem.IsMacOS() && Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { } named && System.IO.Path.IsPathRooted(named))
            return named;
        return System.IO.Path.Combine(Find(Environment.SpecialFolder.UserProfile), OperatingSystem.IsMacOS() ? "Library/Caches" : ".cache");
    }

    // Asking the system to create the folder would end the program where that is forbidden. A user without a home folder gets the system's temporary folder.
    private static string Find(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } path ? path : System.IO.Path.GetTempPath();

    private static string Combine(string folder) => System.IO.Path.Combine(folder, Name);
}
