namespace Tidemark.Game;

/// <summary>A storage to which workers bring their goods.</summary>
public sealed class AIStorage : AIBaseStorage<AIStorage>;
