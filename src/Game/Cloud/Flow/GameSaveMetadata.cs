using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The description of a cloud save, from which the player can choose without a download.</summary>
public sealed class GameSaveMetadata
{
    /// <summary>The id of the save on the server.</summary>
    [JsonIgnore] public string Id { get; set; } = "";

    /// <summary>An id that the player's save gets only once. It stays the same if another computer goes on with the save.</summary>
    public string CloudSaveInstanceId { get; set; } = "";

    /// <summary>When the save was uploaded, in UTC.</summary>
    public DateTime CloudSaveTime { get; set; }

    /// <summary>The version that wrote the save, such as "v1.2.0.57".</summary>
    public string GameVersion { get; set; } = "";

    /// <summary>The version as numbers; null when the text is no version.</summary>
    [JsonIgnore] public Version? Version => System.Version.TryParse(GameVersion?.TrimStart('v'), out var version) ? version : null;

    public int IslandLevel { get; set; }

    public static GameSaveMetadata Create(GameSaveData save) => new() { CloudSaveInstanceId = save.CloudSaveInstanceId, GameVersion = BuildInfo.FormatedVersion, IslandLevel = save.XPLevel };
}
