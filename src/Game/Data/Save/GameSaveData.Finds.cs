using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has found without learning what it is good for: something else had his eye. He is told when he finds the next one.
public sealed partial class GameSaveData
{
    [JsonProperty] private HashSet<ResourceType> _unexplainedFinds = [];

    public bool IsUnexplained(ResourceType type) => _unexplainedFinds.Contains(type);
    public void NoteUnexplained(ResourceType type) => _unexplainedFinds.Add(type);
    public void NoteExplained(ResourceType type) => _unexplainedFinds.Remove(type);
}
