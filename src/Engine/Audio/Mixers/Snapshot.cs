namespace Tidemark.Engine;

/// <summary>A state of the whole mixer that it can turn to. Groups that are not named in it are open.</summary>
public sealed class Snapshot
{
    [field: Authored(IsMain = true)] public Dictionary<string, SnapshotLevel> Levels { get; private set; } = [];
}
