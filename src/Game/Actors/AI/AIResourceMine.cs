namespace Tidemark.Game;

/// <summary>A mine that a raid goes to.</summary>
public sealed class AIResourceMine : AIBaseStorage<AIResourceMine>;
