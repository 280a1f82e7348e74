using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Draws things lower or smaller than they are while new land rises or a garden grows. Only the picture changes: for walkers and colliders, the things are in their places already.</summary>
public sealed class Lift
{
    private const float LongestStep = 2;

    private Motion _motion = new();

    /// <param name="foot">The point about which the things grow.</param>
    /// <param name="size">1 for their full size.</param>
    /// <param name="height">Metres above their place.</param>
    /// <param name="tick">The present <see cref="Clock.Frame"/>.</param>
    public void Set(Vector3 foot, float size, float height, long tick) =>
        _motion.MoveTo(Matrix4x4.CreateScale(size, foot) * Matrix4x4.CreateTranslation(0, height, 0), tick, LongestStep);

    internal Matrix4x4 At(float between, long tick) => _motion.At(between, tick);
}
