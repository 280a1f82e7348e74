using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A lamp as it is drawn. <c>Before</c> is where it was one tick ago.</summary>
public readonly record struct LampLight(Vector3 Before, Vector3 Now, Vector3 Color, float Reach);
