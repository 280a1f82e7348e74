namespace Tidemark.Engine;

/// <summary>The pointer goes down on an element that can be dragged: time to stop the element if it glides by itself.</summary>
public interface IDragReady : IPointerHandler
{
    void OnDragReady(PointerEvent pointer);
}
