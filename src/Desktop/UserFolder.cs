namespace Tidemark.Desktop;

/// <summary>The folders in which the game keeps its files. They may not exist yet.</summary>
internal static class UserFolder
{
    private const string Name = "Tidemark";
    private const string BakedName = "Baked";

    /// <summary>For saves, preferences and the log, unless <c>--data</c> names another folder.</summary>
    public static string Path { get; } = Combine(Find(Environment.SpecialFolder.LocalApplicationData));

    /// <summary>For meshes, icons and the like, which the next start need not make again.</summary>
    public static string Baked { get; } = System.IO.Path.Combine(Combine(FindCaches()), BakedName);

    /// <summary>Removes baked content that an earlier version left beside the saves.</summary>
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

    // The system is not asked to create the folder: where that is forbidden, the program would end.
    private static string Find(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } path ? path : System.IO.Path.GetTempPath();

    private static string Combine(string folder) => System.IO.Path.Combine(folder, Name);
}
