using System.Numerics;

namespace Tidemark.Game;

public sealed partial class HomeRoom
{
    private const float Slope = 1.2f;                       // metres by which the player's line of sight falls for each metre farther into the room

    private readonly List<InteriorObject> _interiorObjects = [];

    public IReadOnlyList<InteriorObject> InteriorObjects => _interiorObjects;

    public bool HasInteriorObject(string id) => FindInteriorObject(id) is not null;
    public InteriorObject? FindInteriorObject(string id) => _interiorObjects.Find(piece => piece.Type == id);

    public InteriorObject CreateInteriorObject(string id, Vector3 position, Quaternion rotation)
    {
        var piece = InteriorObject.Create(id, position, rotation, this);
        _interiorObjects.Add(piece);
        return piece;
    }

    /// <summary>Adds a piece, if possible where nothing is in its way.</summary>
    public InteriorObject AddInteriorObject(string id)
    {
        var piece = CreateInteriorObject(id, Bounds.Center + new Vector3(0.5f), Quaternion.Identity);
        piece.ClampBounds();
        piece.FindFreePlace();
        return piece;
    }

    public void RemoveInteriorObject(InteriorObject piece)
    {
        if (_interiorObjects.Remove(piece))
            piece.Destroy();
    }

    /// <summary>Whether a piece would have this place for itself. Furniture and carpets can share a place.</summary>
    public bool HasRoomFor(InteriorObject piece, in Bounds place)
    {
        foreach (var other in _interiorObjects)
        {
            if (other != piece && other.IsCarpet == piece.IsCarpet && other.Collider.Bounds.Overlaps(place))
                return false;
        }
        return true;
    }

    public bool HasCarpetAt(in Bounds place)
    {
        foreach (var piece in _interiorObjects)
        {
            if (piece.IsCarpet && piece.Collider.Bounds.Overlaps(place))
                return true;
        }
        return false;
    }

    /// <summary>How much of a place on the floor lies under furniture, from 0 to 1.</summary>
    public float GetCover(in Bounds place)
    {
        var covered = 0f;
        foreach (var piece in _interiorObjects)
        {
            if (piece.IsCarpet || !piece.Collider.Bounds.Overlaps(place))
                continue;
            var shared = Vector3.Min(piece.Collider.Bounds.Max, place.Max) - Vector3.Max(piece.Collider.Bounds.Min, place.Min);
            covered += shared.X * shared.Z / (place.Size.X * place.Size.Z);
        }
        return covered;
    }

    /// <summary>Whether a piece at this place would be hidden, or would hide another piece or a chest.</summary>
    public bool IsOutOfSight(InteriorObject piece, in Bounds place)
    {
        foreach (var other in _interiorObjects)
        {
            if (other != piece && !other.IsCarpet && (Hides(other.Collider.Bounds, place) || Hides(place, other.Collider.Bounds)))
                return true;
        }
        foreach (var chest in OfferResourceFactory.Instance.ActiveProducts)
        {
            var room = chest.GetComponent<Collider>()!.Bounds;
            if (room.Overlaps(place) || Hides(place, room))
                return true;
        }
        return false;
    }

    /// <summary>Whether a place on the floor is clear of furniture. Carpets do not count.</summary>
    public bool IsClear(Vector3 place, float around)
    {
        foreach (var piece in _interiorObjects)
        {
            if (!piece.IsCarpet && Vector3.Distance(Vector3.Clamp(place, piece.Collider.Bounds.Min, piece.Collider.Bounds.Max) with { Y = place.Y }, place) < around)
                return false;
        }
        return true;
    }

    /// <summary>Takes out pieces that have found no free place; the player finds them in his list.</summary>
    public void FixInteriorObjectPositions()
    {
        for (var i = _interiorObjects.Count - 1; i >= 0; i--)
        {
            var piece = _interiorObjects[i];
            piece.ValidatePosition();
            if (piece.HasValidPosition)
            {
                piece.FixPosition(piece.Transform.Forward);
                continue;
            }
            CustomVfx.Create(CustomVfxType.FxFirePoof, piece.Transform.Position);
            RemoveInteriorObject(piece);
            NotEnough.Refuse("not_enough_storage_key");
        }
    }

    /// <summary>Saves how the room is furnished. A new piece that the player has not set down yet is left out.</summary>
    public void SaveInteriorObjects()
    {
        if (!Save.IsRoomAvailable(_type))
            return;
        var (furnished, pieces) = (RoomContainer, _interiorObjects);
        if (pieces.Exists(static piece => piece.IsSelected))
            pieces = pieces.FindAll(piece => !piece.IsSelected || furnished.InteriorObjects.ContainsKey(piece.Type));
        furnished.SetRoomData(pieces, FloorId, WallsId);
        foreach (var piece in pieces)
            Save.PlacedHomeProduct(piece.Type);
        Save.PlacedHomeProduct(FloorId);
        Save.PlacedHomeProduct(WallsId);
    }

    /// <summary>Whether the front piece hides too much of the back one.</summary>
    private static bool Hides(in Bounds front, in Bounds back) =>
        back.Min.Z > front.Center.Z && front.Max.Y - Slope * (back.Min.Z - front.Max.Z) > back.Center.Y
        && MathF.Min(front.Max.X, back.Max.X) - MathF.Max(front.Min.X, back.Min.X) > back.Size.X / 3;

    /// <summary>Sets up the saved furniture. Pieces that the game no longer knows, or that no longer fit, are left out.</summary>
    private IEnumerator<Wait> LoadFurniture()
    {
        yield return Wait.PhysicsStep;
        foreach (var (id, pose) in RoomContainer.InteriorObjects)
        {
            if (InteriorObjectFactory.Instance.Has(id) && HomeRoomSet.Instance?.HasInteriorObject(id) != true)
                CreateInteriorObject(id, pose.Position, pose.Rotation);
        }
        yield return Wait.PhysicsStep;
        for (var i = _interiorObjects.Count - 1; i >= 0; i--)
        {
            var piece = _interiorObjects[i];
            if (piece.IsIntersectsDeadZones())
                piece.FindFreePlace();
            piece.ValidatePosition();
            if (piece.HasValidPosition)
                piece.FixPosition(piece.Transform.Forward);
            else
                RemoveInteriorObject(piece);
        }
    }
}
