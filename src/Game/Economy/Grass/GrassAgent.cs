namespace Tidemark.Game;

/// <summary>Bends the grass around it.</summary>
public sealed class GrassAgent : MultiInstanceBehaviour<GrassAgent>;
