using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What the save knows about one island.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class IslandDataContainer
{
    private const string MainIsland = "Level";
    /// <summary>Saved as the name of the main island until the player has named it.</summary>
    internal const string MainIslandName = "主岛";

    public IslandDataContainer() { }

    /// <param name="flag">The design with which every island starts.</param>
    public IslandDataContainer(string islandId, FlagDataContainer flag)
    {
        FlagData = flag;
        if (islandId == MainIsland)
            (Id, Name) = (MainIsland, MainIslandName);
    }

    /// <summary>Only the main island carries its id; all others are known by their key in the save.</summary>
    [JsonProperty("_id")] public string Id { get; private set; } = "";

    /// <summary>The name that the player gave. Before that it is empty, or <see cref="MainIslandName"/> for the main island.</summary>
    [JsonProperty("_name")] public string Name { get; set; } = "";

    /// <summary>The share of missions done, in percent.</summary>
    [JsonProperty("_progress")] public int Progress { get; set; }

    [JsonProperty("_wasVisited")] public bool WasVisited { get; set; }
    [JsonProperty("_flagData")] public FlagDataContainer FlagData { get; set; } = new();
    [JsonProperty("_caveGiftWasDropped")] public bool CaveGiftWasDropped { get; set; }
}
