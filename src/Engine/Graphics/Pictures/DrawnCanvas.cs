using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The widgets of one canvas, from back to front.</summary>
public sealed class DrawnCanvas : DrawnItem
{
    /// <summary>Whether the canvas stands in the world. If not, it lies over the whole picture.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>Whether a canvas in the world is seen through everything that stands before it.</summary>
    public bool IsOnTop { get; set; }

    /// <summary>The camera that alone shows the canvas, if there is one.</summary>
    public Camera? Camera { get; set; }

    /// <summary>Units from side to side and from bottom to top; the middle is zero.</summary>
    public Vector2 Size { get; set; }

    public List<DrawnSheet> Sheets { get; } = [];
}
