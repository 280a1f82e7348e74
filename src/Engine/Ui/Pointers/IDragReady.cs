namespace Tidemark.Engine;

/// <summary>Pressed on something that can be dragged: time to stop what moves by itself.</summary>
public interface IDragReady : IPointerHandler
{
    void OnDragReady(PointerEvent pointer);
}
