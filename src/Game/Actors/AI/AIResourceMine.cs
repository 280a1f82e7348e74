namespace Tidemark.Game;

/// <summary>A mine whose stock enemies may plunder.</summary>
public sealed class AIResourceMine : AIBaseStorage<AIResourceMine>;
