namespace Tidemark.Engine;

/// <summary>The pointer begins to drag the element.</summary>
public interface IDragBegin : IPointerHandler
{
    void OnDragBegin(PointerEvent pointer);
}
