using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the player take furniture into the hand and move it along floor and walls.</summary>
public sealed partial class InteriorDragController : Component
{
    private const float FingerWidth = 34;                   // units beside a touch at which a piece is still found, as small pieces are hard to hit

    private static readonly int Pieces = ObjectLayerMask.Default | ObjectLayerMask.InreriorObject;

    [Authored] private TouchZone _touchZone = null!;
    [Authored] private InteriorDragCamera _interiorDragCamera = null!;
    [Authored] private float _snapUnitSize = 0.5f;          // metres
    [Authored] private float _snapOffset = 0.5f;            // metres
    [Authored] private bool _requireLongTapForMove;

    private bool _isSelectedByDrag;
    private Vector3 _toSurface;                             // the way from the touched point of the piece to the ground below it, or to the wall behind it
    private Vector3 _toPlace;                               // the way along the ground or wall from the touched point to the position of the piece
    private Vector3 _draggedItemCustomOffset;               // how far keys and buttons have moved the piece while the finger drags it
    private Vector3 _currentlyDraggedTransformPosition;

    public event Action? SelectionChanged;

    /// <summary>The piece in the hand.</summary>
    public InteriorObject? Selected { get => field.IsAlive() && field.SceneObject.IsActive ? field : null; private set; }

    public InteriorObject? CurrentlyDraggedInteriorObject { get; private set; }

    private Camera Camera => _interiorDragCamera.Camera!;

    public void Select(InteriorObject? piece) => SelectInternal(piece, byDrag: false);

    /// <param name="byDrag">Whether the player has taken the piece by dragging it.</param>
    /// <returns>False for a piece of another room, and for the one that is in the hand already.</returns>
    public bool SelectInternal(InteriorObject? piece, bool byDrag)
    {
        if (piece is null || piece.Room is null || piece.Room != HomeRoomSet.Instance?.CurrentRoom || piece == Selected)
            return false;
        Selected?.Select(false);
        piece.Select(true);
        (Selected, _isSelectedByDrag) = (piece, byDrag);
        SelectionChanged?.Invoke();
        return true;
    }

    /// <summary>Sets the piece in the hand down, without raising an event.</summary>
    public void RemoveSelection()
    {
        CurrentlyDraggedInteriorObject = null;
        Selected?.Select(false);
        Selected = null;
    }

    /// <summary>What lies under a point of the screen, and where.</summary>
    public (Collider? Collider, Vector3 Point) GetClosestColliderAtScreenPoint(Vector2 point)
    {
        var ray = Camera.ScreenToRay(point);
        return World.Physics.Raycast(ray.Origin, ray.Direction, out var hit, layers: Pieces) ? (hit.Collider, hit.Point) : default;
    }

    /// <summary>Lets the finger move the piece in the hand, if the finger is on it.</summary>
    public void RequestDragInteriorObject(Vector2 point)
    {
        CurrentlyDraggedInteriorObject = null;
        if (FindPiece(point, out var touched) is { } piece && piece == Selected)
            Grip(piece, touched);
    }

    /// <summary>Lets the pointer that has pulled the piece out of the list go on dragging it.</summary>
    public void Carry(PointerEvent pointer)
    {
        if (Selected is not { } piece || !_touchZone.TakeOver(pointer))
            return;
        Grip(piece, piece.Collider.Bounds.Center);
        _touchZone.OnDrag(pointer);
        piece.StopTrailing();
    }

    private void Grip(InteriorObject piece, Vector3 touched)
    {
        _interiorDragCamera.OnDragSceneObject();
        CurrentlyDraggedInteriorObject = piece;
        var place = _currentlyDraggedTransformPosition = piece.Transform.Position;
        // The touched point of the piece follows the finger.
        var back = piece.SceneObject.Tag == InteriorObject.WallTag ? piece.Transform.Forward : Vector3.UnitY;
        var ground = back == Vector3.UnitY ? place with { Y = piece.Room!.Bounds.Min.Y } : place;
        _toSurface = back * Vector3.Dot(ground - touched, back);
        _toPlace = ground - touched - _toSurface;
        _draggedItemCustomOffset = Vector3.Zero;
    }

    /// <summary>Where the dragged piece shall go, and the normal of the floor or wall there; null if the finger is over neither.</summary>
    public (Vector3 Point, Vector3 Normal)? ComputeDragPosition(Vector2 point)
    {
        var ray = Camera.ScreenToRay(point);
        if (CurrentlyDraggedInteriorObject is not { } piece || !_interiorDragCamera.RaycastSurface(ray with { Origin = ray.Origin + _toSurface }, out var hit))
            return null;
        return (ClampDragPosition(piece, hit.Point + _toPlace + _draggedItemCustomOffset, hit.Normal, hit.Point), hit.Normal);
    }

    /// <summary>Ends the drag. The piece stays in the hand until the player sets it down.</summary>
    public void EndInteriorObjectTransformMove() => CurrentlyDraggedInteriorObject = null;

    protected override void OnEnabled()
    {
        _touchZone.PointerClick += OnPointerClick;
        _touchZone.PointerDown += OnPointerDown;
        _touchZone.PointerUp += EndInteriorObjectTransformMove;
        _touchZone.BeginDrag += OnBeginDrag;
        _touchZone.Drag += OnDrag;
        _touchZone.EndDrag += OnEndDrag;
    }

    protected override void OnDisabled()
    {
        _touchZone.PointerClick -= OnPointerClick;
        _touchZone.PointerDown -= OnPointerDown;
        _touchZone.PointerUp -= EndInteriorObjectTransformMove;
        _touchZone.BeginDrag -= OnBeginDrag;
        _touchZone.Drag -= OnDrag;
        _touchZone.EndDrag -= OnEndDrag;
    }

    private void OnPointerClick(Vector2 point) => Select(FindPiece(point, out _));

    private void OnPointerDown(Vector2 point)
    {
        if (!_requireLongTapForMove || _isSelectedByDrag)
            RequestDragInteriorObject(point);
    }

    private void OnBeginDrag(Vector2 point)
    {
        if (FindPiece(point, out _) is { } piece && !SelectInternal(piece, byDrag: true))
            _isSelectedByDrag = false;
        if (!_requireLongTapForMove || _isSelectedByDrag)
            RequestDragInteriorObject(point);
    }

    private void OnEndDrag(Vector2 point) => EndInteriorObjectTransformMove();

    private void OnDrag(Vector2 start, Vector2 current)
    {
        if (CurrentlyDraggedInteriorObject is not { } piece)
            return;
        var place = piece.Transform.Position;
        _draggedItemCustomOffset += place - _currentlyDraggedTransformPosition;
        if (ComputeDragPosition(current) is var (wanted, normal))
            MoveTo(piece, wanted, normal);
        _currentlyDraggedTransformPosition = piece.Transform.Position;
    }

    /// <summary>The piece at a point of the screen, or else one right beside that point.</summary>
    private InteriorObject? FindPiece(Vector2 point, out Vector3 touched)
    {
        (var found, touched) = GetClosestColliderAtScreenPoint(point);
        for (var i = 0; i < 8 && found?.GetComponent<InteriorObject>() is null; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 8);
            (found, touched) = GetClosestColliderAtScreenPoint(point + new Vector2(cos, sin) * FingerWidth * World.Ui.Scale);
        }
        return found?.GetComponent<InteriorObject>();
    }
}
