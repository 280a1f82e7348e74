namespace Tidemark.Engine;

/// <summary>Levels into which the mixer can blend. Groups that are not named sound as they would without a snapshot.</summary>
public sealed class Snapshot
{
    [field: Authored(IsMain = true)] public Dictionary<string, SnapshotLevel> Levels { get; private set; } = [];
}
