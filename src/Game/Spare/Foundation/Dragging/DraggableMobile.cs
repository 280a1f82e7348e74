namespace Tidemark.Game;

/// <summary>Ends a drag when the window is hidden in the middle of it.</summary>
public class DraggableMobile : Component, IDragBegin, IDrag, IDragEnd
{
    private PointerEvent? _activeDrag;

    public virtual void OnDragBegin(PointerEvent pointer) => _activeDrag = pointer;
    public virtual void OnDrag(PointerEvent pointer) { }
    public virtual void OnDragEnd(PointerEvent pointer) => _activeDrag = null;

    protected override void OnApplicationPause(bool paused)
    {
        if (paused && _activeDrag is not null)
            World.Ui.EndDrag(_activeDrag);
    }
}
