namespace Tidemark.Engine;

/// <summary>The pointer begins to drag the element: it has moved too far for a tap, or another element has passed its drag on.</summary>
public interface IDragBegin : IPointerHandler
{
    void OnDragBegin(PointerEvent pointer);
}
