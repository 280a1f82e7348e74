using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What a cloud save says about itself, so that a choice needs no download.</summary>
public sealed class GameSaveMetadata
{
    /// <summary>The save on the server.</summary>
    [JsonIgnore] public string Id { get; set; } = "";

    /// <summary>The same for all saves of one island's life.</summary>
    public string CloudSaveInstanceId { get; set; } = "";

    /// <summary>When it was uploaded, in UTC.</summary>
    public DateTime CloudSaveTime { get; set; }

    /// <summary>Such as "v1.2.0.57".</summary>
    public string GameVersion { get; set; } = "";

    /// <summary>None when there is no such version.</summary>
    [JsonIgnore] public Version? Version => System.Version.TryParse(GameVersion?.TrimStart('v'), out var version) ? version : null;

    public int IslandLevel { get; set; }

    public static GameSaveMetadata Create(GameSaveData save) => new() { CloudSaveInstanceId = save.CloudSaveInstanceId, GameVersion = BuildInfo.FormatedVersion, IslandLevel = save.XPLevel };
}
