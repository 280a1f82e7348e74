using System.Numerics;

namespace Tidemark.Game;

/// <summary>The way of everything that flies from one holder to another: half a second, in a bow.</summary>
internal static class ResourceFlight
{
    private const float Pace = 2;                   // flights a second

    /// <summary>Both ends may move meanwhile; one that is gone keeps its last place.</summary>
    public static IEnumerator<Wait> Fly(Transform flyer, Transform from, Transform to)
    {
        var (start, end) = (from.Position, to.Position);
        for (var t = 0f; t < 1;)
        {
            t += Pace * flyer.World.Clock.DeltaTime;
            start = from.IsAlive() ? from.Position : start;
            end = to.IsAlive() ? to.Position : end;
            flyer.Position = Vector3.Lerp(start + Vector3.UnitY, end, Math.Min(t, 1)) + Vector3.UnitY * (1 + MathF.Sin(MathF.PI * t));
            yield return Wait.Frame;
        }
    }
}
