using System.Numerics;

namespace Tidemark.Game;

// Finds out where a piece can stand, as near as possible to where the player wants it.
public sealed partial class InteriorDragController
{
    private const int Detour = 5;                           // lines of the room's grid that are tried on each side of a place where the piece cannot stand

    /// <summary>The place on the room's grid that is nearest to a position, even if other furniture stands there.</summary>
    /// <param name="normal">The normal of the floor or wall along which the piece moves.</param>
    /// <param name="raw">Any point of that floor or wall.</param>
    public Vector3 ClampDragPosition(InteriorObject piece, Vector3 position, Vector3 normal, Vector3 raw)
    {
        var (snapped, box) = (new Vector3(GetPositionSnapped(position.X), GetPositionSnapped(position.Y), GetPositionSnapped(position.Z)), piece.GetMotionBounds());
        switch (piece.SceneObject.Tag)
        {
            case InteriorObject.FloorTag or InteriorObject.TabletopTag:
                snapped.Y = box.Min.Y;
                break;
            case InteriorObject.WallTag when MathF.Abs(normal.X) > 0.9f:
                snapped = snapped with { X = raw.X, Z = MathF.Min(snapped.Z, box.Max.Z - Reach(piece)) };
                break;
            case InteriorObject.WallTag when normal.Z < -0.9f:
                snapped = snapped with { X = Numbers.Clamp(snapped.X, box.Min.X + Reach(piece), box.Max.X - Reach(piece)), Z = raw.Z };
                break;
            case InteriorObject.WallTag:
                snapped = piece.Transform.Position;
                break;
        }
        return Helpers.Clamp(snapped, box.Min, box.Max);
    }

    public float GetPositionSnapped(float value) => _snapUnitSize * MathF.Round(value / _snapUnitSize) + _snapOffset;

    /// <summary>Moves the piece in the hand by one line of the grid.</summary>
    public void Step(Vector2 way)
    {
        if (Selected is not { Room: { } room } piece)
            return;
        var (place, move) = (piece.Transform.Position, new Vector3(way.X, 0, way.Y) * _snapUnitSize);
        if (piece.SceneObject.Tag != InteriorObject.WallTag)
        {
            StepTo(place + move, Vector3.UnitY, place);
            return;
        }
        var (ahead, box, reach) = (piece.Transform.Forward, room.Bounds, Reach(piece));
        if (ahead.Z < -0.9f)
        {
            var isAtEnd = way.X < 0 ? place.X + move.X < box.Min.X + reach : place.X + move.X > box.Max.X - reach;
            if (way.X != 0 && isAtEnd)
                StepTo(place with { Z = box.Max.Z - reach }, -Vector3.UnitX * way.X, place with { X = way.X < 0 ? box.Min.X : box.Max.X });
            else
                StepTo(place + move, ahead, place);
        }
        else if (way.Y > 0 && place.Z + move.Z > box.Max.Z - reach || way.X * ahead.X > 0)
        {
            StepTo(place with { X = ahead.X > 0 ? box.Min.X + reach : box.Max.X - reach }, -Vector3.UnitZ, place with { Z = box.Max.Z });
        }
        else if (place.Z + move.Z > box.Center.Z + 1 + reach)
        {
            StepTo(place + move, ahead, place);
        }

        void StepTo(Vector3 position, Vector3 normal, Vector3 raw) => MoveTo(piece, ClampDragPosition(piece, position, normal, raw), normal);
    }

    /// <summary>Half of the width that a piece takes on its wall.</summary>
    private static float Reach(InteriorObject piece) => piece.Collider.Size.X / 2;

    private void MoveTo(InteriorObject piece, Vector3 wanted, Vector3 normal)
    {
        var place = piece.Transform.Position;
        piece.SetPosition(GoAround(piece, wanted));
        piece.FixPosition(normal);
        piece.SetPosition(piece.Transform.Position);
        piece.UpdateCollisions(piece.IsRefused);
        piece.Trail(place - piece.Transform.Position);
    }

    /// <summary>The allowed place nearest to the wanted one, so that a dragged piece gets past doorways and windows.</summary>
    private Vector3 GoAround(InteriorObject piece, Vector3 wanted)
    {
        if (piece.IsAllowedAt(wanted))
            return wanted;
        var (box, best, least) = (piece.GetMotionBounds(), piece.Transform.Position, float.PositiveInfinity);
        var isOnWall = piece.SceneObject.Tag == InteriorObject.WallTag;
        for (var x = -Detour; x <= Detour; x++)
        {
            for (var z = -Detour; z <= Detour; z++)
            {
                var way = new Vector3(x, 0, z) * _snapUnitSize;
                if (way.LengthSquared() >= least || isOnWall && (MathF.Abs(piece.Transform.Forward.X) > 0.9f ? x : z) != 0)
                    continue;
                if (Helpers.Clamp(wanted + way, box.Min, box.Max) == wanted + way && piece.IsAllowedAt(wanted + way))
                    (best, least) = (wanted + way, way.LengthSquared());
            }
        }
        return best;
    }
}
