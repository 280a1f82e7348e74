using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A band that faces the viewer and runs through points in the world, such as a trail; the newest point comes last. It has the colours of its points, which no light changes.</summary>
public sealed class DrawnRibbon : DrawnItem
{
    public List<Point> Points { get; } = [];

    public readonly record struct Point(Vector3 Position, float Width, Color32 Color);
}
