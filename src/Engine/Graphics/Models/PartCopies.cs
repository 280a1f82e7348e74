using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Copies of a part in a row or a ring, each moved, turned and scaled once more than the one before.</summary>
public sealed class PartCopies
{
    [field: Authored] public int Count { get; private set; } = 1;
    [field: Authored] public Vector3 Move { get; private set; }
    [field: Authored] public Vector3 Turn { get; private set; }
    [field: Authored] public float Scale { get; private set; } = 1;

    /// <summary>How uneven the copies are. With 0.1 each copy is up to a tenth larger or smaller, and turned a little more or less.</summary>
    [field: Authored] public float Random { get; private set; }
}
