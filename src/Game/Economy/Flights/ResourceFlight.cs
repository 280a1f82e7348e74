using System.Numerics;

namespace Tidemark.Game;

/// <summary>How goods and other things fly from a giver to a taker.</summary>
internal static class ResourceFlight
{
    private const float Pace = 2;                   // a flight takes 1 / Pace seconds
    private const float Tumble = 260;               // degrees that a thing turns on its way
    private const float Swell = 7;                  // how fast a thing grows at the start of its flight and shrinks at the end

    /// <summary>Flies a thing in an arc from one place to another. Both places may move meanwhile, or disappear.</summary>
    public static IEnumerator<Wait> Fly(Transform flyer, Transform from, Transform to)
    {
        var (start, end) = (from.Position, to.Position);
        // Things are turned differently, or a stream of them would look like one long thing.
        var heading = flyer.World.Clock.Frame * 67 % 360;
        for (var t = 0f; t < 1;)
        {
            t += Pace * flyer.World.Clock.DeltaTime;
            start = from.IsAlive() ? from.Position : start;
            end = to.IsAlive() ? to.Position : end;
            flyer.Position = Vector3.Lerp(start + Vector3.UnitY, end, Math.Min(t, 1)) + Vector3.UnitY * (1 + MathF.Sin(MathF.PI * t));
            flyer.Rotation = Vectors.Turn(0, heading, t * Tumble);
            flyer.LocalScale = new Vector3(Math.Clamp(0.4f + Swell * Math.Min(t, 1 - t), 0.4f, 1));
            yield return Wait.Frame;
        }
    }
}
