namespace Tidemark.Game;

/// <summary>Hands out flying blueprints. Each product can have a blueprint with a look of its own.</summary>
public sealed class BlueprintResourceViewFactory : TypedFactory<BlueprintResourceViewFactory, BlueprintResourceView, string>;
