using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Cloud;

/// <summary>Marks a save on the server as complete: it is written last, and blocks without a header do not count.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class GameSaveHeader
{
    private const int LongestText = 10_000;

    [JsonProperty] public string Id { get; set; } = "";
    [JsonProperty] public int BlocksCount { get; set; }
    [JsonProperty] public JToken? Metadata { get; set; }

    /// <summary>By the server's clock.</summary>
    public DateTime CreateTime { get; private set; }

    public static string GenerateId() => Guid.NewGuid().ToString();
    public static string GetHeaderStorageKey(string id) => id + "-header";

    /// <summary>The id of the save whose header has this key; null for other objects.</summary>
    public static string? GetId(string key) => NakamaServiceUtils.ParseStorageKey(key, out var id, out var name, out _) && name == "header" ? id : null;

    public static GameSaveHeader Deserialize(StoredObject stored)
    {
        // All headers are kept in memory, so none may be as long as a save.
        if (stored.Value.Length > LongestText)
            throw new InvalidDataException("It is too long for a header.");
        var header = CloudJson.Read<GameSaveHeader>(stored.Value);
        (header.Id, header.CreateTime) = (GetId(stored.Key) ?? header.Id, stored.CreateTime);
        return header;
    }
}
