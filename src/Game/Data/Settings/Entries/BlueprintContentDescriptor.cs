namespace Tidemark.Game;

/// <summary>How a blueprint looks.</summary>
public sealed class BlueprintContentDescriptor
{
    [field: Authored(Names = typeof(ProductNames))] public string Id { get; private set; } = "";
    [field: Authored] public Sprite? Icon { get; private set; }
    [field: Authored(Names = typeof(TextNames))] public string NameKey { get; private set; } = "";
}
