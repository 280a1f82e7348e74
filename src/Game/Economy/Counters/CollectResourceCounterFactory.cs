namespace Tidemark.Game;

/// <summary>Hands out the numbers that rise when something is taken.</summary>
public sealed class CollectResourceCounterFactory : Factory<CollectResourceCounterFactory, CollectResourceCounter>
{
    /// <summary>Those that still stay with their collector and count on.</summary>
    internal List<CollectResourceCounter> Counting { get; } = [];
}
