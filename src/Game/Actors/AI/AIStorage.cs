namespace Tidemark.Game;

/// <summary>Where workers bring their goods, and what raiders are after.</summary>
public sealed class AIStorage : AIBaseStorage<AIStorage>;
