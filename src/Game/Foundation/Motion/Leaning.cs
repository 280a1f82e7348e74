using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a thing that was struck lean back and swing upright again.</summary>
internal static class Leaning
{
    private const float Angle = 11;                 // degrees
    private const float LeanTime = 0.06f;           // seconds
    private const float SwingBackTime = 0.3f;       // seconds

    /// <param name="body">The object that leans. It stands upright in its parent, and turns about its foot.</param>
    /// <param name="striker">Where the blow comes from.</param>
    public static void Sway(Transform body, Vector3 striker)
    {
        var push = Vectors.Direction((body.Parent ?? body).InverseTransformDirection(body.Position - striker) with { Y = 0 }) * Angle;
        var tweens = World.Current.Tweens;
        tweens.Kill(body);
        tweens.Sequence()
            .Append(body.LocalTurnTo(new Vector3(push.Z, 0, -push.X), LeanTime))
            .Append(body.LocalTurnTo(Vector3.Zero, SwingBackTime).SetEase(Ease.OutBack))
            .SetTarget(body);
    }
}
