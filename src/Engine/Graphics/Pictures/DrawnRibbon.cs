using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A band through points in the world, such as a trail. It faces the viewer; the newest point comes last.</summary>
public sealed class DrawnRibbon : DrawnItem
{
    public List<Point> Points { get; } = [];

    public readonly record struct Point(Vector3 Position, float Width, Color32 Color);
}
