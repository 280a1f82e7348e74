namespace Tidemark.Engine;

/// <summary>Levels into which the mixer can blend. Groups that are not named play at full level.</summary>
public sealed class Snapshot
{
    [field: Authored(IsMain = true)] public Dictionary<string, SnapshotLevel> Levels { get; private set; } = [];
}
