namespace Tidemark.Game;

/// <summary>The version of the game.</summary>
public static class BuildInfo
{
    public static BuildInfoData Data => World.Current.Content.FindSettings<BuildInfoData>() ?? World.Current.State<BuildInfoData>();
    public static Version? Version => Data.Version;

    /// <summary>Such as "v1.2.0.57".</summary>
    public static string FormatedVersion => $"v{Version}";

    public static string CommitId => Data.CommitId;
}
