using System.Numerics;

namespace Tidemark.Game;

/// <summary>Where a chest falls: a few steps from the hero on dry ground, not where a gate would take him in on his way to it, and rather not behind a tree.</summary>
internal static class ChestPlace
{
    private const float Distance = 4.2f;                    // metres from the hero, like all here
    private const float Near = 0.5f;
    private const float Narrow = 0.2f;
    private const float GateReach = 3.2f;
    private const float FarthestGround = 10;
    private const int Sides = 8;

    // What stands so far before it, as the camera looks, hides it.
    private static readonly float[] HidingDistances = [1, 1.9f, 2.8f];

    /// <param name="hero">Where he stands.</param>
    /// <param name="way">To which side of him it should fall. Others follow, the nearest first.</param>
    /// <param name="room">At home it lands in his room, and not behind its wall.</param>
    public static Vector3 Find(Vector3 hero, Vector3 way, Bounds? room = null)
    {
        var (world, areas) = (World.Current, ~NavMeshLayerMask.Water);
        var gates = world.FindAll<LevelReloadTrigger>();
        Vector3? hidden = null;
        for (var side = 0; side < Sides; side++)
        {
            var turn = (side % 2 == 0 ? side : -side - 1) * 180f / Sides;
            var wish = Keep(hero + Vector3.Transform(Vectors.Direction(way), Vectors.Turn(0, turn, 0)) * Distance, room);
            if (world.Navigation.TrySample(wish, Near, areas, out var place) && world.Navigation.CanReach(hero, place, Near, areas)
                && !gates.Exists(gate => Vector3.Distance(gate.Transform.Position, place) < GateReach))
            {
                if (IsSeen(place))
                    return place;
                hidden ??= place;
            }
        }
        if (hidden is { } choice)
            return choice;
        return world.Navigation.TrySample(Keep(hero + Vectors.Direction(way) * Distance, room), FarthestGround, areas, out var ground) ? ground : hero;
    }

    private static bool IsSeen(Vector3 place) =>
        Array.TrueForAll(HidingDistances, distance => World.Current.Navigation.TrySample(place - Vector3.UnitZ * distance, Narrow, ~0, out _));

    private static Vector3 Keep(Vector3 place, Bounds? room) =>
        room is { } space ? Vector3.Clamp(place, space.Min + Vector3.One, space.Max - Vector3.One) with { Y = place.Y } : place;
}
