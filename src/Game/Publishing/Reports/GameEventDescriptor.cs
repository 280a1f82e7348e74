using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Tidemark.Game;

/// <summary>An entry of the developers' event log.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GameEventDescriptor
{
    [JsonProperty("_eventType", Order = 0), JsonConverter(typeof(StringEnumConverter))]
    public GameEventType EventType { get; private set; }

    /// <summary>The name of the level to which the running mission belongs.</summary>
    [JsonProperty("_level", Order = 1)]
    public string? Level { get; private set; }

    [JsonProperty("_eventId", Order = 2)]
    public string? EventId { get; private set; }

    [JsonProperty("_eventData", Order = 3)]
    public string? EventData { get; private set; }

    public static GameEventDescriptor Create(GameEventType type, string? level, string? id, string? data) =>
        new() { EventType = type, Level = level, EventId = id, EventData = data };
}
