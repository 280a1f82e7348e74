using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The worker of a house in the settlement. Without an id the house has none yet.</summary>
/// <param name="Id">The id of the worker or, if he works in a gem mine, of the mine.</param>
[JsonObject(MemberSerialization.OptIn)]
public readonly record struct ResourceCollectorContainer(
    [field: Authored] [property: JsonProperty("id")] string? Id,
    [field: Authored] [property: JsonProperty("type")] AIResourceCollectorType Type);
