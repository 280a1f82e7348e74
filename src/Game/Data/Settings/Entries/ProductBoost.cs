namespace Tidemark.Game;

/// <summary>What a monument gives for ever once it is built.</summary>
public sealed class ProductBoost
{
    [field: Authored] public MonumentType Type { get; private set; } = MonumentType.None;

    /// <summary>The product that the player buys at the monument's building site.</summary>
    [field: Authored(Names = typeof(ProductNames))] public string Id { get; private set; } = "";

    [field: Authored(Names = typeof(TextNames))] public string NameKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string DescriptionKey { get; private set; } = "";
    [field: Authored] public GameSettings.Boost Boost { get; private set; } = new();
}
