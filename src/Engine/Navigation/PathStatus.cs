namespace Tidemark.Engine;

public enum PathStatus
{
    /// <summary>It leads to the destination.</summary>
    Complete,

    /// <summary>It leads to the reachable place that is nearest to the destination.</summary>
    Partial,

    /// <summary>There is no way at all.</summary>
    Invalid,
}
