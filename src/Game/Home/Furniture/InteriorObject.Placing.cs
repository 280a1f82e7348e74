using System.Numerics;

namespace Tidemark.Game;

// Where a piece may stand.
public sealed partial class InteriorObject
{
    private const float Drop = 6;                           // metres above the piece at which the search for a table below begins
    private const float Step = 0.5f;                        // metres between the places that are tried
    private const float Rounding = 0.001f;

    // FindFreePlace takes the nearest free place. These are added to the squared distance of places that suit the piece less.
    private const float CarpetEffort = 16;                  // for furniture on a carpet
    private const float HidingEffort = 100;                 // for a place where one piece would hide another
    private const float CoverEffort = 1000;                 // for a carpet that would lie wholly under furniture

    private RayHit[]? _hits;

    private bool StandsOnFloor => Tag is FloorTag or TabletopTag;

    /// <summary>The box within which the position of the piece has to stay.</summary>
    public Bounds GetMotionBounds()
    {
        var (room, size) = (Room!.Bounds, Collider.Bounds.Size);
        var reach = Helpers.Floor((room.Size - size) / 2 + new Vector3(Rounding));
        var middle = room.Center;
        if (StandsOnFloor)
        {
            middle.Y = room.Min.Y;
            // A piece of an odd width needs half a metre more to reach the wall.
            reach = new Vector3(reach.X + (IsOdd(size.X) ? 0.5f : 0), 0, reach.Z + (IsOdd(size.Z) ? 0.5f : 0));
        }
        var (min, max) = (middle - reach, middle + reach);
        return Tag == WallTag ? new Bounds(min with { X = room.Min.X }, max with { X = room.Max.X, Z = room.Max.Z }) : new Bounds(min, max);

        static bool IsOdd(float width) => (int)MathF.Ceiling(width - Rounding) % 2 == 1;
    }

    /// <summary>Brings the piece back into its room. Pieces for a wall go to the back wall.</summary>
    public void ClampBounds()
    {
        var box = GetMotionBounds();
        Transform.Position = Helpers.Clamp(Transform.Position, box.Min, box.Max);
        if (Tag == WallTag)
        {
            Transform.Position = Transform.Position with { Z = box.Max.Z };
            FixPosition(-Vector3.UnitZ);
        }
        else
        {
            FixPosition(Vector3.UnitY);
        }
        _previousPosition = Transform.Position;
    }

    /// <summary>Moves the piece to a free place. In a full room the piece stays.</summary>
    public void FindFreePlace()
    {
        if (Tag == WallTag)
            FindFreeWall();
        else
            TryFindFreePlace(GetMotionBounds());
        if (Tag == TabletopTag)
            FixPosition(Vector3.UnitY);
    }

    /// <summary>Turns a piece on a wall to face the room, or sets a piece for tables down on the table or floor below.</summary>
    public void FixPosition(Vector3 normal)
    {
        if (Tag == WallTag && normal.Y < 0.1f)
            Transform.LookAlong(normal, Vector3.UnitY);
        else if (Tag == TabletopTag)
            Seat();
    }

    /// <summary>Whether a place is clear of doorways, windows and other fixed parts of the room.</summary>
    public bool IsAllowedAt(Vector3 position)
    {
        var (own, way) = (Collider.Bounds, position - Transform.Position);
        return !IsInDeadZone(new Bounds(own.Min + way, own.Max + way));
    }

    /// <summary>Whether the piece stands in a doorway, a window or another fixed part of the room.</summary>
    public bool IsIntersectsDeadZones() => IsInDeadZone(Collider.Bounds);

    public bool IsIntersectsDeadZone(Bounds zone) => zone.Overlaps(Collider.Bounds);

    /// <summary>Moves the piece, unless a doorway, a window or another fixed part of the room is there.</summary>
    public void SetPosition(Vector3 position)
    {
        Transform.Position = position;
        if (IsIntersectsDeadZones())
            Transform.Position = _previousPosition;
        else
            _previousPosition = position;
    }

    /// <param name="angle">Degrees.</param>
    public void Rotate(float angle)
    {
        var turn = Vectors.Turn(0, angle, 0);
        Transform.LocalRotation *= turn;
        Trail(Vector3.Zero, Quaternion.Conjugate(turn));
        var before = Transform.Position;
        ClampBounds();
        if (IsIntersectsDeadZones())
            FindFreePlace();
        Trail(before - Transform.Position);
    }

    /// <summary>Sets the piece on a table, or takes it off. A table takes along what stands on it.</summary>
    public void SetParent(InteriorObject? parent)
    {
        if (_parent != parent)
        {
            _parent?._attachments.Remove(this);
            parent?._attachments.Add(this);
        }
        _parent = parent;
        Transform.SetParent(parent?.Transform ?? InteriorObjectFactory.Instance.Transform);
    }

    /// <summary>Hangs the piece on a free part of a wall: on the back wall if possible, as that is seen best.</summary>
    private void FindFreeWall()
    {
        ClampBounds();
        var (room, reach, start) = (Room!.Bounds, Collider.Size.X / 2, Transform.Position);
        if (TryFindFreePlace(new Bounds(start with { X = room.Min.X + reach }, start with { X = room.Max.X - reach })))
            return;
        foreach (var (wall, normal) in (ReadOnlySpan<(float, Vector3)>)[(room.Min.X, Vector3.UnitX), (room.Max.X, -Vector3.UnitX)])
        {
            var end = Transform.Position = new Vector3(wall, start.Y, room.Max.Z - reach);
            FixPosition(normal);
            if (TryFindFreePlace(new Bounds(end with { Z = room.Center.Z + 1 + reach }, end)))
                return;
        }
        Transform.Position = _previousPosition = start;
        FixPosition(-Vector3.UnitZ);
    }

    /// <param name="box">The positions to try.</param>
    private bool TryFindFreePlace(in Bounds box)
    {
        var (start, own) = (Transform.Position, Collider.Bounds);
        var (best, found) = (float.PositiveInfinity, start);
        for (var x = FirstLine(box.Min.X); x <= box.Max.X; x += Step)
        {
            for (var z = FirstLine(box.Min.Z); z <= box.Max.Z; z += Step)
            {
                var way = new Vector3(x - start.X, 0, z - start.Z);
                if (Tag == TabletopTag)
                    way.Y = FindSeat(start + way).Height - start.Y;
                var place = new Bounds(own.Min + way, own.Max + way);
                // If there is room near by, furniture stands beside carpets, and carpets lie beside furniture.
                var effort = way.LengthSquared() + (_isCarpet ? CoverEffort * Room!.GetCover(place)
                    : (Room!.HasCarpetAt(place) ? CarpetEffort : 0) + (Room.IsOutOfSight(this, place) ? HidingEffort : 0));
                if (effort < best && IsFree(place))
                    (best, found) = (effort, start + way);
            }
        }
        Transform.Position = _previousPosition = found;
        return best < float.PositiveInfinity;

        static float FirstLine(float from) => MathF.Ceiling(from / Step - Rounding) * Step;
    }

    private static bool IsInDeadZone(in Bounds place)
    {
        foreach (var zone in HomeRoomSet.Instance?.DeadZones ?? [])
        {
            if (zone.Overlaps(place))
                return true;
        }
        return false;
    }

    private bool IsFree(in Bounds place) => !IsInDeadZone(place) && Room!.HasRoomFor(this, place);

    private void Seat()
    {
        var (height, table) = FindSeat(Transform.Position);
        Transform.Position = Transform.Position with { Y = height };
        SetParent(table);
    }

    /// <summary>The table below a place, and the height of its top; without a table, the height of the floor.</summary>
    private (float Height, InteriorObject? Table) FindSeat(Vector3 place)
    {
        var (height, table) = (Room!.Bounds.Min.Y, (InteriorObject?)null);
        _hits ??= new RayHit[10];
        var count = World.Physics.RaycastAll(place + Vector3.UnitY * Drop, -Vector3.UnitY, _hits, layers: ObjectLayerMask.InreriorObject);
        foreach (ref readonly var hit in _hits.AsSpan(0, count))
        {
            if (hit.Collider is { Surface: TableSurface } top && hit.Point.Y > height && top.GetComponent<InteriorObject>() is { Tag: FloorTag } found)
                (height, table) = (hit.Point.Y, found);
        }
        return (height, table);
    }
}
