namespace Tidemark.Game;

/// <summary>Hands out flying blueprints, by their products.</summary>
public sealed class BlueprintResourceViewFactory : TypedFactory<BlueprintResourceViewFactory, BlueprintResourceView, string>;
