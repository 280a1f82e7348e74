using System.Reflection;

namespace Tidemark.Game;

/// <summary>What whoever builds the game writes into it.</summary>
public sealed class BuildInfoData : SettingsAsset
{
    [Authored] private int _revision;

    /// <summary>The state of the sources.</summary>
    [field: Authored] public string CommitId { get; private set; } = "";

    /// <summary>The version of the game with the revision as its last part.</summary>
    public Version? Version => Complete(typeof(BuildInfoData).Assembly.GetCustomAttribute<AssemblyFileVersionAttribute>()?.Version, _revision);

    /// <summary>None when the text is no version.</summary>
    public static Version? Complete(string? text, int revision)
    {
        if (Version.TryParse(text, out var version))
            return new Version(version.Major, version.Minor, Math.Max(0, version.Build), Math.Max(0, revision));
        Log.Warning("Failed to parse the application version.");
        return null;
    }
}
