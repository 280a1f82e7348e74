using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A band that faces the viewer and runs through points in the world, such as a trail; the newest point comes last.</summary>
public sealed class DrawnRibbon : DrawnItem
{
    public List<Point> Points { get; } = [];

    /// <summary>The material of the band. Without a material, light does not change its colour.</summary>
    public Material? Material { get; set; }

    public readonly record struct Point(Vector3 Position, float Width, Color32 Color);
}
