namespace Tidemark.Engine;

/// <summary>How one group sounds in a <see cref="Snapshot"/>.</summary>
public sealed class SnapshotLevel
{
    /// <summary>Decibels.</summary>
    [field: Authored(IsMain = true)] public float Volume { get; private set; }

    /// <summary>Hertz: higher frequencies are filtered out.</summary>
    [field: Authored] public float Below { get; private set; } = Decibels.Open;
}
