namespace Tidemark.Game;

/// <summary>Lets listeners cancel a step of a drag by returning true. The component that moves the object must heed that.</summary>
public class Draggable : Component, IDragBegin, IDrag, IDragEnd
{
    private readonly List<Func<PointerEvent, bool>> _dragBegan = [];
    private readonly List<Func<PointerEvent, bool>> _dragged = [];
    private readonly List<Func<PointerEvent, bool>> _dragEnded = [];

    public event Func<PointerEvent, bool> DragBegan { add => _dragBegan.Add(value); remove => _dragBegan.Remove(value); }
    public event Func<PointerEvent, bool> Dragged { add => _dragged.Add(value); remove => _dragged.Remove(value); }
    public event Func<PointerEvent, bool> DragEnded { add => _dragEnded.Add(value); remove => _dragEnded.Remove(value); }

    public bool IsDragBeganCancelled { get; set; }
    public bool IsDraggedCancelled { get; set; }
    public bool IsDragEndedCancelled { get; set; }

    public virtual void OnDragBegin(PointerEvent pointer) => IsDragBeganCancelled = _dragBegan.Invoke(pointer);
    public virtual void OnDrag(PointerEvent pointer) => IsDraggedCancelled = _dragged.Invoke(pointer);
    public virtual void OnDragEnd(PointerEvent pointer) => IsDragEndedCancelled = _dragEnded.Invoke(pointer);
}
