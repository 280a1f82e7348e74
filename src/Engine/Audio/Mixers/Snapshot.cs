namespace Tidemark.Engine;

/// <summary>Levels for all groups, into which the mixer can blend, for example to let one piece of music give way to the next. Groups that are not named play at full level.</summary>
public sealed class Snapshot
{
    [field: Authored(IsMain = true)] public Dictionary<string, SnapshotLevel> Levels { get; private set; } = [];
}
