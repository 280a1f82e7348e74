using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>A monument whose blueprint the museum puts together from fossils.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class MonumentBlueprintDescription
{
    public const string Placement = "monument_blueprint_craft";

    [Authored(Names = typeof(ProductNames)), JsonProperty] private string _blueprintId = "";
    [Authored, JsonProperty] private MonumentType _monumentType;

    public string BlueprintId => _blueprintId;

    /// <summary>The product whose price names the fossils.</summary>
    public string BlueprintProductId => _blueprintId + "Blueprint";

    public MonumentType MonumentType => _monumentType;
}
