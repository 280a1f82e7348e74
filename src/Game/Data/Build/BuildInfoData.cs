using System.Reflection;

namespace Tidemark.Game;

/// <summary>The version of the game, and the commit from which it was built.</summary>
public sealed class BuildInfoData : SettingsAsset
{
    [Authored] private int _revision;
    [Authored] private string _commitId = "";

    public string CommitId => _commitId.Length > 0 ? _commitId
        : typeof(BuildInfoData).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+') is [_, var commit] ? commit : "";

    /// <summary>The version of the game with the revision as its last part.</summary>
    public Version? Version => Complete(typeof(BuildInfoData).Assembly.GetCustomAttribute<AssemblyFileVersionAttribute>()?.Version, _revision);

    /// <param name="text">The version of the program. If it is no version, the result is null.</param>
    /// <param name="revision">Replaces the last part of the version, unless it is 0.</param>
    public static Version? Complete(string? text, int revision)
    {
        if (Version.TryParse(text, out var version))
            return new Version(version.Major, version.Minor, Math.Max(0, version.Build), Math.Max(0, revision == 0 ? version.Revision : revision));
        Log.Warning("Failed to parse the application version.");
        return null;
    }
}
