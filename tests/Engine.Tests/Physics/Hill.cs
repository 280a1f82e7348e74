using System.Numerics;

namespace Tidemark.Engine.Tests;

/// <summary>A ground of 40 × 40 metres that rises to the east, with the sea in the west.</summary>
public sealed class Hill : Component, ISolidGround
{
    public float Slope { get; set; } = 0.2f;
    public float Shore { get; set; } = -15;

    public Bounds Bounds => new(new Vector3(-20, -20 * Slope, -20), new Vector3(20, 20 * Slope, 20));
    public float HeightAt(float x, float z) => x * Slope;
    public float SurfaceAt(float x, float z) => x * Slope;
    public bool IsLand(float x, float z) => x > Shore;
}
