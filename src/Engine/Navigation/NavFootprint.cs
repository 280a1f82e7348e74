using System.Numerics;

namespace Tidemark.Engine;

/// <summary>What an obstacle covers, seen from above: a turned box, a circle, or a whole land.</summary>
/// <param name="East">From the centre to the middle of a side; zero for a circle.</param>
/// <param name="Land">The name of the land that the obstacle covers. Null for a box or a circle.</param>
/// <param name="Areas">The areas that the obstacle closes.</param>
/// <param name="IsThicket">Whether the compass leads the hero through the obstacle, since he can cut it down.</param>
/// <param name="IsOnlyInAir">Whether the obstacle closes only floors that hang in the air, like the planks of a bridge.</param>
/// <param name="IsLoose">Whether the obstacle stops only careful walkers.</param>
internal readonly record struct NavFootprint(Vector2 Center, Vector2 East, Vector2 North, float Radius, string? Land = null, int Areas = ~0, bool IsThicket = false, bool IsOnlyInAir = false, bool IsLoose = false)
{
    /// <summary>Metres that an obstacle may move or grow without a new search for paths: things shake when they are hit.</summary>
    private const float Slack = 0.05f;

    public static readonly NavFootprint None = default;

    public bool IsNone => Radius == 0 && East == Vector2.Zero && Land is null;

    /// <summary>Metres from the centre within which the whole footprint lies.</summary>
    public float Extent => East.Length() + North.Length() + Radius;

    /// <summary>Metres to the edge of the footprint, negative inside.</summary>
    public float DistanceTo(Vector2 point)
    {
        var way = point - Center;
        if (Radius > 0)
            return way.Length() - Radius;
        var beyond = new Vector2(Beyond(way, East), Beyond(way, North));
        return Vector2.Max(beyond, Vector2.Zero).Length() + MathF.Min(MathF.Max(beyond.X, beyond.Y), 0);
    }

    public bool IsLike(in NavFootprint other) =>
        IsNone == other.IsNone && Land == other.Land && IsThicket == other.IsThicket && IsLoose == other.IsLoose && Vector2.Distance(Center, other.Center) < Slack && Vector2.Distance(East, other.East) < Slack
        && Vector2.Distance(North, other.North) < Slack && MathF.Abs(Radius - other.Radius) < Slack;

    private static float Beyond(Vector2 way, Vector2 side) =>
        side.Length() is var half and > 0 ? MathF.Abs(Vector2.Dot(way, side / half)) - half : way.Length();
}
