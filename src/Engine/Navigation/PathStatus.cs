namespace Tidemark.Engine;

public enum PathStatus
{
    /// <summary>The path leads to the destination.</summary>
    Complete,

    /// <summary>The path leads to the reachable place that is nearest to the destination.</summary>
    Partial,

    /// <summary>There is no path at all.</summary>
    Invalid,
}
