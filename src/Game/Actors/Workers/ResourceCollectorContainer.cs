using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The worker of a house in the settlement. Without an id the house has none.</summary>
/// <param name="Id">The worker, or the gem mine in which he works.</param>
/// <param name="Type">The worker's job.</param>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct ResourceCollectorContainer(
    [field: Authored] [property: JsonProperty("id")] string? Id,
    [field: Authored] [property: JsonProperty("type")] AIResourceCollectorType Type);
