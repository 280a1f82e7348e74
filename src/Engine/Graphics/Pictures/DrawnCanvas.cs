using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The widgets of one canvas, from back to front.</summary>
public sealed class DrawnCanvas : DrawnItem
{
    /// <summary>Whether the canvas stands in the world. If not, it lies over the whole picture.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>Whether a canvas in the world is seen through everything that stands before it.</summary>
    public bool IsOnTop { get; set; }

    /// <summary>If this is set, no other camera shows the canvas.</summary>
    public Camera? Camera { get; set; }

    /// <summary>The width and height of the canvas in its own units. Its middle lies at zero.</summary>
    public Vector2 Size { get; set; }

    public List<DrawnSheet> Sheets { get; } = [];
}
