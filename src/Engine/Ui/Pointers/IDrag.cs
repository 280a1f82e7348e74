namespace Tidemark.Engine;

/// <summary>The pointer drags the element. An element that should be dragged needs this event, even if it does nothing here.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerEvent pointer);
}
