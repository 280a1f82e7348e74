namespace Tidemark.Game;

/// <summary>A number of fish of one kind.</summary>
public sealed class FishResourceSet
{
    [field: Authored] public FishResourceType Type { get; private set; }
    [field: Authored] public int Count { get; private set; }

    /// <summary>Whether a better swimming tool brings more.</summary>
    [field: Authored] public bool UseSwimmingToolMuliplier { get; private set; }

    public static FishResourceSet Create(FishResourceType type, int count) => new() { Type = type, Count = count };
}
