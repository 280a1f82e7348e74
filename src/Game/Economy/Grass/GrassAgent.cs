namespace Tidemark.Game;

/// <summary>Bends the grass around its object.</summary>
public sealed class GrassAgent : MultiInstanceBehaviour<GrassAgent>;
