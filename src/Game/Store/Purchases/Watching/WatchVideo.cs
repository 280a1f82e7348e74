using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>How many videos the player has watched for a product. The stored names must not change, or older installations would lose the count.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class WatchVideo
{
    /// <summary>The product's id in capitals.</summary>
    [JsonProperty("giftName")] public string GiftName { get; set; } = "";

    [JsonProperty("watchedTimes")] public int WatchedTimes { get; set; }
    [JsonProperty("targetTimes")] public int TargetTimes { get; set; }

    /// <summary>Whether enough videos were watched.</summary>
    [JsonProperty("geted")] public bool Geted { get; set; }

    /// <summary>When the player had watched enough, in seconds since 1970; 0 before that.</summary>
    [JsonProperty("getTime")] public int GetTime { get; set; }

    [JsonProperty("useDay")] public int UseDay { get; set; }
    [JsonProperty("videoName")] public string VideoName { get; set; } = "";

    /// <summary>Whether the player was given the product, but the save does not hold it yet.</summary>
    public bool IsOnItsWay { get; set; }

    /// <summary>Whether the player can take the product without another video.</summary>
    public bool IsEarned => Geted && !IsOnItsWay;
}
