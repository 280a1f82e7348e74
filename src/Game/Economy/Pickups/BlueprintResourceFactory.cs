namespace Tidemark.Game;

/// <summary>Hands out blueprints that lie on the ground. Each product can have a look of its own.</summary>
public sealed class BlueprintResourceFactory : TypedFactory<BlueprintResourceFactory, BlueprintResource, string>;
