namespace Tidemark.Engine;

public enum PathStatus
{
    /// <summary>The path leads to the destination, or no path was asked for.</summary>
    Complete,

    /// <summary>The path leads to the reachable place that is nearest to the destination.</summary>
    Partial,

    /// <summary>A path was asked for, but there is none.</summary>
    Invalid,
}
