using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>Who works for a house of the settlement. Without an id nobody does.</summary>
/// <param name="Id">The worker, or the gem mine in which he works.</param>
/// <param name="Type">His job.</param>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct ResourceCollectorContainer(
    [field: Authored] [property: JsonProperty("id")] string? Id,
    [field: Authored] [property: JsonProperty("type")] AIResourceCollectorType Type);
