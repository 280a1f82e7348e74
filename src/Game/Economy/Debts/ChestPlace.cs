using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// Where a chest falls: a few steps from the hero on dry ground, not onto another one nor where a gate would take him in on his way to
/// it, hardly ever where he has business, and rather not behind a tree, in a field or on a picnic.
/// </summary>
internal static partial class ChestPlace
{
    private const float Distance = 4.2f;                    // metres from the hero, like all here
    private const float Farther = 6.3f;                     // still in the picture
    private const float Near = 0.5f;
    private const float Narrow = 0.2f;
    private const float Edge = 0.12f;                       // so little of a chest may hang over one
    private const float Half = 0.45f;                       // of a chest, from its front to its back
    private const float HalfWidth = 0.65f;
    private const float Level = 0.35f;                      // so uneven may it be below one
    private const float Slope = 1;
    private const float GateReach = 3.2f;
    private const float Apart = 1.1f;                       // from what grows
    private const float Beside = 1.8f;                      // another chest or an animal
    private const float FarthestGround = 10;
    private const float Tall = 1.2f;                        // what is lower, such as flowers, hides nothing
    private const float Flat = 0.45f;                       // flowers may be under it
    private const float ThingReach = 4;
    private const int Sides = 16;
    private const float Detour = 2.5f;                      // times the straight way: it may lie round a corner, not across the water

    private static readonly int Areas = ~NavMeshLayerMask.Water;
    private static readonly Vector3[] Corners = [HalfWidth * Vector3.UnitX, -HalfWidth * Vector3.UnitX, Half * Vector3.UnitZ, -Half * Vector3.UnitZ];

    // What stands so far before it, as the camera looks, hides it.
    private static readonly float[] HidingDistances = [1, 1.9f, 2.8f];

    // From the upper half of the picture, where it looks less steeply.
    private static readonly Vector3 ToCamera = Vector3.Transform(-Vector3.UnitZ, Vectors.Turn(42, 0, 0));

    /// <param name="hero">Where he stands.</param>
    /// <param name="way">To which side of him it should fall. Others follow, the nearest first.</param>
    /// <param name="room">At home it lands in his room, and not behind its wall.</param>
    /// <param name="chest">The one that falls, if it is there already.</param>
    /// <param name="next">Where he goes next, if it must not lie on his way there.</param>
    public static Vector3 Find(Vector3 hero, Vector3 way, Bounds? room = null, SceneObject? chest = null, Vector3? next = null)
    {
        // Who stands outside of his room would have all of them in its nearest corner.
        var middle = Keep(hero, room);
        Vector3? littered = null;
        Vector3? leafy = null;
        Vector3? busy = null;
        Vector3? hidden = null;
        Vector3? disturbing = null;
        for (var i = 0; i < 2 * Sides; i++)
        {
            if (!TryStand(hero, Keep(middle + GetStep(way, i), room), out var place) || IsTaken(place, chest))
                continue;
            if (IsInWay(place, hero, next))
            {
                disturbing ??= place;
                continue;
            }
            if (!IsSeen(place) || IsBehindThing(place))
            {
                hidden ??= place;
                continue;
            }
            busy ??= place;
            if (!IsFree(place))
                continue;
            if (IsUnderLeaves(place))
                leafy ??= place;
            else if (IsOnThing(place))
                littered ??= place;
            else
                return place;
        }
        if ((littered ?? leafy ?? busy ?? hidden ?? disturbing) is { } choice)
            return choice;
        var navigation = World.Current.Navigation;
        return navigation.TrySample(Keep(middle + Vectors.Direction(way) * Distance, room), FarthestGround, Areas, out var ground)
            && navigation.CanReach(hero, ground, Near, Areas) ? ground : hero;
    }

    /// <summary>Whether a chest can fall just there: he sees it and gets to it, and stands at nothing else then.</summary>
    /// <param name="chest">The one that falls.</param>
    /// <param name="next">Where he goes next, if it must not lie on his way there.</param>
    /// <param name="place">The same on the ground.</param>
    public static bool TryFall(Vector3 hero, Vector3 wish, SceneObject? chest, Vector3? next, out Vector3 place) => TryStand(hero, wish, out place)
        && !IsInWay(place, hero, next) && !IsTaken(place, chest) && !IsOnSomebody(place) && !IsBehindThing(place) && !IsUnderLeaves(place);

    /// <summary>Who stands on a jetty or in a wood finds a good place a little farther away.</summary>
    private static Vector3 GetStep(Vector3 way, int number)
    {
        var (side, distance) = (number % Sides, number < Sides ? Distance : Farther);
        var turn = (side % 2 == 0 ? side : -side - 1) * 180f / Sides;
        return Vector3.Transform(Vectors.Direction(way), Vectors.Turn(0, turn, 0)) * distance;
    }

    /// <summary>Whether one can stand there and he gets to it in a few steps.</summary>
    /// <param name="place">The same on the ground.</param>
    private static bool TryStand(Vector3 hero, Vector3 wish, out Vector3 place)
    {
        var world = World.Current;
        if (!world.Navigation.TrySample(wish, Near, Areas, out place) || !IsFirm(place) || world.Navigation.MeasureWay(hero, place, Near, Areas) > Detour * Vector3.Distance(hero, wish))
            return false;
        var ground = place;
        return !world.FindAll<LevelReloadTrigger>().Exists(gate => Vector3.Distance(gate.Transform.Position, ground) < GateReach);
    }

    /// <summary>Who opens one of two chests would not notice what was in the other.</summary>
    /// <param name="chest">The one that falls.</param>
    private static bool IsTaken(Vector3 place, SceneObject? chest) =>
        World.Current.FindAll<OfferResource>().Exists(other => other.SceneObject != chest && Vector3.Distance(other.Transform.Position, place) < Beside);

    /// <summary>An animal or somebody else would stand in it.</summary>
    private static bool IsOnSomebody(Vector3 place) =>
        World.Current.FindAll<NavAgent>().Exists(walker => Vector3.Distance(walker.Transform.Position, place) < Beside && walker.GetComponent<PlayerCharacter>() is null);

    /// <summary>Nothing of it hangs over the edge of a jetty or a step.</summary>
    private static bool IsFirm(Vector3 place) => Array.TrueForAll(Corners, corner => IsOpen(place + corner, Areas, Level, Edge));

    private static bool IsSeen(Vector3 place) => Array.TrueForAll(HidingDistances, distance => IsOpen(place - Vector3.UnitZ * distance, ~0, Slope));

    /// <summary>Whether something tall stands before it, as the camera looks: also a lantern or a flag, which take hardly any ground.</summary>
    private static bool IsBehindThing(Vector3 place) => World.Current.FindAll<Model>().Exists(model =>
    {
        // A tree's crown fills little of its box, so trees are looked at by themselves.
        if (Vector3.Distance(model.Transform.Position, place) > ThingReach || model.GetComponentInParent<BaseResourceEmitter>() is not null)
            return false;
        var (bounds, start, end) = (model.Bounds, 0f, ThingReach);
        // What reaches all around it is a lawn or a room.
        return bounds.Max.Y > place.Y + Tall && !bounds.Contains(place with { Y = bounds.Center.Y })
            && new Bounds(bounds.Min - Vector3.UnitX * Half, bounds.Max + Vector3.UnitX * Half).Cut(place, ToCamera, ref start, ref end);
    });

    /// <summary>Whether something low lies there that one can walk over, and that would stick out of it.</summary>
    private static bool IsOnThing(Vector3 place) => World.Current.FindAll<Model>().Exists(model =>
    {
        if (Vector3.Distance(model.Transform.Position, place) > ThingReach || model.GetComponentInParent<OfferResource>() is not null)
            return false;
        var (bounds, height) = (model.Bounds, model.Bounds.Max.Y - place.Y);
        // What is wider is the ground itself.
        return height is > Flat and <= Tall && bounds.Max.X - bounds.Min.X < ThingReach
            && place.X + HalfWidth > bounds.Min.X && place.X - HalfWidth < bounds.Max.X && place.Z + Half > bounds.Min.Z && place.Z - Half < bounds.Max.Z;
    });

    /// <summary>A tree is far wider than the ground that it takes, and hides a chest also from beside it.</summary>
    private static bool IsUnderLeaves(Vector3 place) => World.Current.FindAll<BaseResourceEmitter>().Exists(source =>
    {
        var tree = source.Transform.Position - place;
        return new Vector2(tree.X, tree.Z - Math.Clamp(tree.Z, -HidingDistances[^1], 0)).Length() < Apart;
    });

    /// <summary>What was cut there may grow again.</summary>
    private static bool IsFree(Vector3 place) => !World.Current.FindAll<BaseResourceEmitter>().Exists(source => Vector3.Distance(source.Transform.Position, place) < Apart) && !IsOnSomebody(place);

    private static bool IsOpen(Vector3 place, int areas, float height, float slack = Narrow) => World.Current.Navigation.TrySample(place, height, areas, out var ground)
        && Vector3.Distance(ground with { Y = place.Y }, place) < slack;

    private static Vector3 Keep(Vector3 place, Bounds? room) =>
        room is { } space ? Vector3.Clamp(place, space.Min + Vector3.One, space.Max - Vector3.One) with { Y = place.Y } : place;
}
