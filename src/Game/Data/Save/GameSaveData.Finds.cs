using Newtonsoft.Json;

namespace Tidemark.Game;

// Goods that the player has found but not read about yet.
public sealed partial class GameSaveData
{
    [JsonProperty] private HashSet<ResourceType> _unexplainedFinds = [];

    public bool IsUnexplained(ResourceType type) => _unexplainedFinds.Contains(type);
    public void NoteUnexplained(ResourceType type) => _unexplainedFinds.Add(type);
    public void NoteExplained(ResourceType type) => _unexplainedFinds.Remove(type);
}
