using System.Numerics;

namespace Tidemark.Game;

/// <summary>Takes the touches in the furniture editor that hit no button, from one finger at a time. Places are in pixels.</summary>
public sealed class TouchZone : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    private const int Nobody = -1;

    [Authored] private float _dragOffset;                   // units by which a finger carries things above itself

    private int _pointer = Nobody;
    private Vector2 _beginDragPosition;
    private bool _isDragged;

    public event Action<Vector2>? PointerDown;
    public event Action? PointerUp;
    public event Action<Vector2>? BeginDrag;

    /// <summary>Raised during a drag, with the places where it began and where it is now. Both lie a little above the finger, but not above the mouse.</summary>
    public event Action<Vector2, Vector2>? Drag;

    public event Action<Vector2>? EndDrag;

    /// <summary>Raised when a finger lets go without a drag.</summary>
    public event Action<Vector2>? PointerClick;

    /// <summary>Takes over a pointer that drags a piece out of the list. Its press and the start of its drag raise no event here.</summary>
    /// <returns>False if the pointer has let go, or if another pointer is in use.</returns>
    public bool TakeOver(PointerEvent pointer)
    {
        if (_pointer != Nobody)
            return false;
        (_pointer, _isDragged, _beginDragPosition) = (pointer.Pointer, true, Lift(pointer, pointer.Position));
        if (!World.Ui.PassOn(pointer, this))
            _pointer = Nobody;
        return _pointer != Nobody;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_pointer != Nobody || pointer.IsKey)
            return;
        (_pointer, _isDragged) = (pointer.Pointer, false);
        PointerDown?.Invoke(pointer.Position);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (_pointer != pointer.Pointer || _isDragged)
            return;
        _isDragged = true;
        // The drag begins where the pointer was pressed: by now the pointer may have left the piece.
        _beginDragPosition = Lift(pointer, pointer.PressPosition);
        BeginDrag?.Invoke(pointer.PressPosition);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_pointer == pointer.Pointer)
            Drag?.Invoke(_beginDragPosition, Lift(pointer, pointer.Position));
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (_pointer != pointer.Pointer)
            return;
        if (!_isDragged)
        {
            _pointer = Nobody;
            PointerClick?.Invoke(pointer.Position);
        }
        PointerUp?.Invoke();
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (_pointer != pointer.Pointer)
            return;
        _pointer = Nobody;
        EndDrag?.Invoke(Lift(pointer, pointer.Position));
    }

    protected override void OnDisabled() => _pointer = Nobody;

    /// <summary>Moves a place up a little, so that no finger hides what it drags.</summary>
    private Vector2 Lift(PointerEvent pointer, Vector2 place) => pointer.IsMouse ? place : place + Vector2.UnitY * _dragOffset * World.Ui.Scale;
}
