using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The flat triangles of a widget, a sprite or a text. Their corners are in the sheet's own space, so they stay the same while it moves.</summary>
public sealed class DrawnSheet : DrawnItem
{
    public UiMesh Mesh { get; } = new();

    /// <summary>Whether the sheet belongs to a canvas, in whose units it is placed.</summary>
    public bool IsOnCanvas { get; init; }

    /// <summary>The opacity of the whole sheet, from 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Outside this part of the canvas the sheet is cut off; null cuts nothing off.</summary>
    public Rect? Clip { get; set; }

    /// <summary>The radius of the corners of <see cref="Clip"/>.</summary>
    public float ClipCorners { get; set; }

    /// <summary>The texture; none for plain shapes.</summary>
    public Texture? Texture { get; set; }

    /// <summary>A material that changes how the sheet is drawn, if any.</summary>
    public Material? Material { get; set; }

    protected override float LongestStep => IsOnCanvas ? 300 : 2;

    public override void MoveTo(in Matrix4x4 place, long tick)
    {
        base.MoveTo(place, tick);
        if (IsOnCanvas || Mesh.Vertices.Count == 0)
            return;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var vertex in Mesh.Vertices)
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        Bounds = new Bounds(new Vector3(min, 0), new Vector3(max, 0)).Transform(place);
    }
}
