using System.Numerics;

namespace Tidemark.Game;

/// <summary>Finds where a chest falls: near the hero, and if possible where he sees it and it is in nobody's way.</summary>
internal static partial class ChestPlace
{
    private const float Distance = 4.2f;                    // metres from the hero
    private const float Farther = 6.3f;                     // metres from the hero, tried next
    private const float Near = 0.5f;                        // metres; a place counts only if free ground is so near to it
    private const float Narrow = 0.2f;                      // metres; a place that misses the ground by less than this still counts as ground
    private const float Edge = 0.12f;                       // metres of a chest that may hang over an edge
    private const float Half = 0.45f;                       // metres from the middle of a chest to its front
    private const float HalfWidth = 0.65f;                  // metres from the middle to its side
    private const float Level = 0.35f;                      // metres that the ground below a chest may rise or fall
    private const float Slope = 1;                          // metres that the ground around a chest may be higher or lower than the chest
    private const float GateReach = 3.2f;                   // metres that a chest should keep from a gate, a door or a tide stone
    private const float Apart = 1.1f;                       // metres that a chest should keep from trees, rocks and crops
    private const float Beside = 1.8f;                      // metres that a chest should keep from another chest, an animal or a person
    private const float FarthestGround = 10;                // metres; if no good place is found, the chest may land this far from the wished place
    private const float Tall = 1.2f;                        // metres; lower things, such as flowers, hide nothing
    private const float Flat = 0.45f;                       // metres; flatter things may lie under a chest
    private const float ThingReach = 4;                     // metres from a chest; things whose middle is farther away are left out
    private const float CrownReach = 7;                     // metres from a chest; trees farther away are left out
    private const float CrownShare = 0.45f;                 // the part of a tree's height that its crown takes
    private const float CrownGap = 0.16f;                   // the part of a tree's width that is free of leaves on each side
    private const int Sides = 16;
    private const float Detour = 2.5f;                      // the longest way to a chest, as a multiple of the straight line

    private static readonly int Areas = ~NavMeshLayerMask.Water;
    private static readonly Vector3[] Corners = [HalfWidth * Vector3.UnitX, -HalfWidth * Vector3.UnitX, Half * Vector3.UnitZ, -Half * Vector3.UnitZ];

    // Metres from the chest towards the camera. Whatever stands there would hide the chest.
    private static readonly float[] HidingDistances = [1, 1.9f, 2.8f];

    // The direction to the camera.
    private static readonly Vector3 ToCamera = Vector3.Transform(-Vector3.UnitZ, Vectors.Turn(42, 0, 0));

    /// <param name="way">The direction from the hero in which the chest should fall.</param>
    /// <param name="room">The room at home in which the chest has to land.</param>
    /// <param name="chest">The chest that falls, if it is there already.</param>
    /// <param name="next">Where the hero goes next, if the chest should not lie on his way there.</param>
    public static Vector3 Find(Vector3 hero, Vector3 way, Bounds? room = null, SceneObject? chest = null, Vector3? next = null)
    {
        // If the hero stands outside of the room, the search starts inside. Otherwise every try would end in the nearest corner.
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
                if (disturbing is not { } other || IsAtBusiness(other, PadHalf) && !IsAtBusiness(place, PadHalf))
                    disturbing = place;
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

    /// <summary>Whether a chest can fall at the wished place: within reach, in nobody's way and behind nothing.</summary>
    /// <param name="next">Where the hero goes next, if the chest must not lie on his way there.</param>
    /// <param name="place">The wished place, but on the ground.</param>
    public static bool TryFall(Vector3 hero, Vector3 wish, SceneObject? chest, Vector3? next, out Vector3 place) => TryStand(hero, wish, out place)
        && !IsInWay(place, hero, next) && !IsTaken(place, chest) && !IsOnSomebody(place) && !IsBehindThing(place) && !IsUnderLeaves(place);

    /// <summary>The way from the hero to one of the spots that are tried.</summary>
    private static Vector3 GetStep(Vector3 way, int number)
    {
        var (side, distance) = (number % Sides, number < Sides ? Distance : Farther);
        var turn = (side % 2 == 0 ? side : -side - 1) * 180f / Sides;
        return Vector3.Transform(Vectors.Direction(way), Vectors.Turn(0, turn, 0)) * distance;
    }

    /// <summary>Whether a chest can stand there and the hero gets to it without a long detour.</summary>
    /// <param name="place">The wished place, but on the ground.</param>
    private static bool TryStand(Vector3 hero, Vector3 wish, out Vector3 place)
    {
        var world = World.Current;
        if (!world.Navigation.TrySample(wish, Near, Areas, out place) || !IsFirm(place) || world.Navigation.MeasureWay(hero, place, Near, Areas) > Detour * Vector3.Distance(hero, wish))
            return false;
        var ground = place;
        return !world.FindAll<ICarrier>().Exists(gate => Vector3.Distance(gate.Transform.Position, ground) < GateReach);
    }

    /// <summary>Whether another chest lies too near to the place.</summary>
    private static bool IsTaken(Vector3 place, SceneObject? chest) =>
        World.Current.FindAll<OfferResource>().Exists(other => other.SceneObject != chest && Vector3.Distance(other.Transform.Position, place) < Beside);

    /// <summary>Whether an animal or somebody else stands so near that the chest would fall onto it.</summary>
    private static bool IsOnSomebody(Vector3 place) =>
        World.Current.FindAll<NavAgent>().Exists(walker => Vector3.Distance(walker.Transform.Position, place) < Beside && walker.GetComponent<PlayerCharacter>() is null);

    /// <summary>Whether no part of the chest hangs over the edge of a jetty or a step.</summary>
    private static bool IsFirm(Vector3 place) => Array.TrueForAll(Corners, corner => IsOpen(place + corner, Areas, Level, Edge));

    private static bool IsSeen(Vector3 place) => Array.TrueForAll(HidingDistances, distance => IsOpen(place - Vector3.UnitZ * distance, ~0, Slope));

    /// <summary>Whether something tall stands between the chest and the camera.</summary>
    private static bool IsBehindThing(Vector3 place) => World.Current.FindAll<Model>().Exists(model =>
    {
        // A tree's crown fills little of its box, so trees have a check of their own.
        if (Vector3.Distance(model.Transform.Position, place) > ThingReach || model.GetComponentInParent<BaseResourceEmitter>() is not null)
            return false;
        var (bounds, start, end) = (model.Bounds, 0f, ThingReach);
        // A model that reaches all around the chest is a lawn or a room.
        return bounds.Max.Y > place.Y + Tall && !bounds.Contains(place with { Y = bounds.Center.Y })
            && new Bounds(bounds.Min - Vector3.UnitX * Half, bounds.Max + Vector3.UnitX * Half).Cut(place, ToCamera, ref start, ref end);
    });

    /// <summary>Whether a low thing at the place would stick out of the chest.</summary>
    private static bool IsOnThing(Vector3 place) => World.Current.FindAll<Model>().Exists(model =>
    {
        if (Vector3.Distance(model.Transform.Position, place) > ThingReach || model.GetComponentInParent<OfferResource>() is not null)
            return false;
        var (bounds, height) = (model.Bounds, model.Bounds.Max.Y - place.Y);
        // A wide model is the ground itself.
        return height is > Flat and <= Tall && bounds.Max.X - bounds.Min.X < ThingReach
            && place.X + HalfWidth > bounds.Min.X && place.X - HalfWidth < bounds.Max.X && place.Z + Half > bounds.Min.Z && place.Z - Half < bounds.Max.Z;
    });

    /// <summary>Whether a tree, rock or crop would hide the chest. An empty one counts like a whole one, as it may grow back.</summary>
    private static bool IsUnderLeaves(Vector3 place) => World.Current.FindAll<BaseResourceEmitter>().Exists(source =>
    {
        var tree = source.Transform.Position - place;
        return new Vector2(tree.X, tree.Z - Math.Clamp(tree.Z, -HidingDistances[^1], 0)).Length() < Apart
            || tree.Length() < CrownReach && source.GetComponentsInChildren<Model>().Exists(model =>
                model.Mesh is { } whole && IsBehindCrown(place, whole.Bounds.Transform((source.IsReady() ? model.Transform : source.Transform).LocalToWorld)));
    });

    private static bool IsBehindCrown(Vector3 place, Bounds tree)
    {
        var (gap, start, end) = (new Vector3(CrownGap * tree.Size.X - Half, 0, CrownGap * tree.Size.Z), 0f, CrownReach);
        var crown = new Bounds(tree.Min + gap + (1 - CrownShare) * tree.Size.Y * Vector3.UnitY, tree.Max - gap);
        return tree.Max.Y > place.Y + Tall && crown.Cut(place, ToCamera, ref start, ref end);
    }

    /// <summary>Whether nothing grows there and nobody stands there.</summary>
    private static bool IsFree(Vector3 place) => !World.Current.FindAll<BaseResourceEmitter>().Exists(source => Vector3.Distance(source.Transform.Position, place) < Apart) && !IsOnSomebody(place);

    private static bool IsOpen(Vector3 place, int areas, float height, float slack = Narrow) => World.Current.Navigation.TrySample(place, height, areas, out var ground)
        && Vector3.Distance(ground with { Y = place.Y }, place) < slack;

    private static Vector3 Keep(Vector3 place, Bounds? room) =>
        room is { } space ? Vector3.Clamp(place, space.Min + Vector3.One, space.Max - Vector3.One) with { Y = place.Y } : place;
}
