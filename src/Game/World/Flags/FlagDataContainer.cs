using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The design of an island's flag.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class FlagDataContainer
{
    [JsonProperty("_flagColorType")] public VavazovoColorType FlagColorType { get; set; } = VavazovoColorType.LightBlue;
    [JsonProperty("_flagEmblemType")] public VavazovoEmblemType FlagEmblemType { get; set; } = VavazovoEmblemType.Emblem_0;
    [JsonProperty("_flagPatternType")] public VavazovoPatternType FlagPatternType { get; set; } = VavazovoPatternType.Pattern1;
    [JsonProperty("_flagPatternColorType")] public VavazovoColorType FlagPatternColorType { get; set; } = VavazovoColorType.Red;
    [JsonProperty("_flagEmblemColorType")] public VavazovoColorType FlagEmblemColorType { get; set; } = VavazovoColorType.White;

    public FlagDataContainer Clone() => (FlagDataContainer)MemberwiseClone();

    public bool LooksLike(FlagDataContainer? other) => other is not null && Parts == other.Parts;

    private (VavazovoColorType, VavazovoEmblemType, VavazovoColorType, VavazovoPatternType, VavazovoColorType) Parts =>
        (FlagColorType, FlagEmblemType, FlagEmblemColorType, FlagPatternType, FlagPatternColorType);
}
