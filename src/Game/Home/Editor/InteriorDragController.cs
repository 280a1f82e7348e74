using System.Numerics;

namespace Tidemark.Game;

/// <summary>Takes the furniture of the present room into the hand and moves it along floor and walls, from one line of the grid to the next.</summary>
public sealed class InteriorDragController : Component
{
    private const float FingerWidth = 34;                   // units around a touch in which small things are found too

    private const int Detour = 5;                           // lines around a wanted place that are tried

    private static readonly int Pieces = ObjectLayerMask.Default | ObjectLayerMask.InreriorObject;

    [Authored] private TouchZone _touchZone = null!;
    [Authored] private InteriorDragCamera _interiorDragCamera = null!;
    [Authored] private float _snapUnitSize = 0.5f;          // metres, like the next
    [Authored] private float _snapOffset = 0.5f;
    [Authored] private bool _requireLongTapForMove;

    private bool _isSelectedByDrag;
    private Vector3 _toSurface;                             // from where the finger has met it to the ground or the wall
    private Vector3 _toPlace;                               // from there to its own place
    private Vector3 _draggedItemCustomOffset;               // what others have moved it since
    private Vector3 _currentlyDraggedTransformPosition;

    public event Action? SelectionChanged;

    /// <summary>The piece in the hand.</summary>
    public InteriorObject? Selected { get; private set; }

    /// <summary>The piece that the finger moves just now.</summary>
    public InteriorObject? CurrentlyDraggedInteriorObject { get; private set; }

    private Camera Camera => _interiorDragCamera.Camera!;

    /// <returns>False for a piece of another room, and for the one that is in the hand already.</returns>
    public bool Select(InteriorObject? piece, bool byDrag = false)
    {
        if (piece is null || piece.Room is null || piece.Room != HomeRoomSet.Instance?.CurrentRoom || piece == Selected)
            return false;
        Selected?.Select(false);
        piece.Select(true);
        (Selected, _isSelectedByDrag) = (piece, byDrag);
        SelectionChanged?.Invoke();
        return true;
    }

    /// <summary>Sets it down, without telling anybody.</summary>
    public void RemoveSelection()
    {
        CurrentlyDraggedInteriorObject = null;
        if (Selected.IsAlive() && Selected.SceneObject.IsActive)
            Selected.Select(false);
        Selected = null;
    }

    /// <summary>Moves the piece in the hand by one line, as the player sees it. On a wall it goes along, and around the corner.</summary>
    public void Step(Vector2 way)
    {
        if (Selected is not { Room: { } room } piece)
            return;
        var (place, move) = (piece.Transform.Position, new Vector3(way.X, 0, way.Y) * _snapUnitSize);
        if (piece.SceneObject.Tag != InteriorObject.WallTag)
        {
            MoveTo(piece, place + move, Vector3.UnitY, place);
            return;
        }
        var (ahead, box, reach) = (piece.Transform.Forward, room.Bounds, Reach(piece));
        if (ahead.Z < -0.9f)
        {
            var isAtEnd = way.X < 0 ? place.X + move.X < box.Min.X + reach : place.X + move.X > box.Max.X - reach;
            if (way.X != 0 && isAtEnd)
                MoveTo(piece, place with { Z = box.Max.Z - reach }, -Vector3.UnitX * way.X, place with { X = way.X < 0 ? box.Min.X : box.Max.X });
            else
                MoveTo(piece, place + move, ahead, place);
        }
        else if (way.Y > 0 && place.Z + move.Z > box.Max.Z - reach || way.X * ahead.X > 0)
        {
            MoveTo(piece, place with { X = ahead.X > 0 ? box.Min.X + reach : box.Max.X - reach }, -Vector3.UnitZ, place with { Z = box.Max.Z });
        }
        else if (place.Z + move.Z > box.Center.Z + 1 + reach)
        {
            MoveTo(piece, place + move, ahead, place);
        }
    }

    protected override void OnEnabled()
    {
        _touchZone.PointerClick += OnPointerClick;
        _touchZone.PointerDown += OnPointerDown;
        _touchZone.PointerUp += EndMove;
        _touchZone.BeginDrag += OnBeginDrag;
        _touchZone.Drag += OnDrag;
        _touchZone.EndDrag += OnEndDrag;
    }

    protected override void OnDisabled()
    {
        _touchZone.PointerClick -= OnPointerClick;
        _touchZone.PointerDown -= OnPointerDown;
        _touchZone.PointerUp -= EndMove;
        _touchZone.BeginDrag -= OnBeginDrag;
        _touchZone.Drag -= OnDrag;
        _touchZone.EndDrag -= OnEndDrag;
    }

    /// <summary>Half of what it takes of its wall.</summary>
    private static float Reach(InteriorObject piece) => piece.Collider.Size.X / 2;

    private void OnPointerClick(Vector2 point) => Select(FindPiece(point, out _));

    private void OnPointerDown(Vector2 point)
    {
        if (!_requireLongTapForMove || _isSelectedByDrag)
            RequestDrag(point);
    }

    private void OnBeginDrag(Vector2 point)
    {
        if (FindPiece(point, out _) is { } piece && !Select(piece, byDrag: true))
            _isSelectedByDrag = false;
        if (!_requireLongTapForMove || _isSelectedByDrag)
            RequestDrag(point);
    }

    private void OnEndDrag(Vector2 point) => EndMove();

    private void EndMove() => CurrentlyDraggedInteriorObject = null;

    private void RequestDrag(Vector2 point)
    {
        CurrentlyDraggedInteriorObject = null;
        if (FindPiece(point, out var touched) is not { } piece || piece != Selected)
            return;
        _interiorDragCamera.OnDragSceneObject();
        CurrentlyDraggedInteriorObject = piece;
        var place = _currentlyDraggedTransformPosition = piece.Transform.Position;
        // The point that was touched stays under the finger, so what counts is the ground right below it, or the wall behind it.
        var back = piece.SceneObject.Tag == InteriorObject.WallTag ? piece.Transform.Forward : Vector3.UnitY;
        var ground = back == Vector3.UnitY ? place with { Y = piece.Room!.Bounds.Min.Y } : place;
        _toSurface = back * Vector3.Dot(ground - touched, back);
        _toPlace = ground - touched - _toSurface;
        _draggedItemCustomOffset = Vector3.Zero;
    }

    private void OnDrag(Vector2 start, Vector2 current)
    {
        if (CurrentlyDraggedInteriorObject is not { } piece)
            return;
        var place = piece.Transform.Position;
        _draggedItemCustomOffset += place - _currentlyDraggedTransformPosition;
        var ray = Camera.ScreenToRay(current);
        if (_interiorDragCamera.RaycastSurface(ray with { Origin = ray.Origin + _toSurface }, out var hit))
            MoveTo(piece, hit.Point + _toPlace + _draggedItemCustomOffset, hit.Normal, hit.Point);
        _currentlyDraggedTransformPosition = piece.Transform.Position;
    }

    /// <param name="normal">Of what it is dragged over.</param>
    /// <param name="raw">Where the finger meets that.</param>
    private void MoveTo(InteriorObject piece, Vector3 position, Vector3 normal, Vector3 raw)
    {
        var place = piece.Transform.Position;
        piece.SetPosition(GoAround(piece, ClampDragPosition(piece, position, normal, raw)));
        piece.FixPosition(normal);
        piece.SetPosition(piece.Transform.Position);
        piece.Trail(place - piece.Transform.Position);
    }

    /// <summary>Where a doorway or a window is, a piece goes on beside it instead of staying behind.</summary>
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

    private Vector3 ClampDragPosition(InteriorObject piece, Vector3 position, Vector3 normal, Vector3 raw)
    {
        var (snapped, box) = (new Vector3(Snap(position.X), Snap(position.Y), Snap(position.Z)), piece.GetMotionBounds());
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

    private float Snap(float value) => _snapUnitSize * MathF.Round(value / _snapUnitSize) + _snapOffset;

    /// <summary>The piece at a point of the screen, or a small one right beside it.</summary>
    private InteriorObject? FindPiece(Vector2 point, out Vector3 touched)
    {
        var piece = Find(point, out touched);
        for (var i = 0; i < 8 && piece is null; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 8);
            piece = Find(point + new Vector2(cos, sin) * FingerWidth * World.Ui.Scale, out touched);
        }
        return piece;
    }

    private InteriorObject? Find(Vector2 point, out Vector3 touched)
    {
        var ray = Camera.ScreenToRay(point);
        var isHit = World.Physics.Raycast(ray.Origin, ray.Direction, out var hit, layers: Pieces);
        touched = hit.Point;
        return isHit ? hit.Collider?.GetComponent<InteriorObject>() : null;
    }
}
