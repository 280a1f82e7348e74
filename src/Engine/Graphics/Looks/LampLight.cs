using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A lamp as it is drawn: where it was one tick before and where it is now, its linear light, and how far the light reaches.</summary>
public readonly record struct LampLight(Vector3 Before, Vector3 Now, Vector3 Color, float Reach);
