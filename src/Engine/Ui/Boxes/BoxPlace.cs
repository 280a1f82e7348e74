using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The place and size of a box in a window that is wider than tall. A value that is not given stays as it is in a tall window.</summary>
public sealed class BoxPlace
{
    [Authored] private Anchor? _anchor;
    [Authored] private Vector2? _size;
    [Authored] private Vector2? _offset;
    [Authored] private Vector2? _pivot;

    internal Anchor? Anchor { get => _anchor; set => _anchor = value; }
    internal Vector2? Size { get => _size; set => _size = value; }
    internal Vector2? Offset { get => _offset; set => _offset = value; }
    internal Vector2? Pivot { get => _pivot; set => _pivot = value; }
}
