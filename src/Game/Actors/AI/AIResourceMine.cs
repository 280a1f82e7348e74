namespace Tidemark.Game;

/// <summary>A mine that enemies can plunder.</summary>
public sealed class AIResourceMine : AIBaseStorage<AIResourceMine>;
