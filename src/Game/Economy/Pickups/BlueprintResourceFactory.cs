namespace Tidemark.Game;

/// <summary>Hands out blueprints that lie on the ground, by their products.</summary>
public sealed class BlueprintResourceFactory : TypedFactory<BlueprintResourceFactory, BlueprintResource, string>;
