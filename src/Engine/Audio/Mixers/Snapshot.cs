namespace Tidemark.Engine;

/// <summary>The levels of all groups in one situation, such as a pause. The mixer blends into it. Groups that are not named play at full level.</summary>
public sealed class Snapshot
{
    [field: Authored(IsMain = true)] public Dictionary<string, SnapshotLevel> Levels { get; private set; } = [];
}
