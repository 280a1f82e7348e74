namespace Tidemark.Engine;

/// <summary>The pointer has moved too far for a tap, so it begins to drag the element.</summary>
public interface IDragBegin : IPointerHandler
{
    void OnDragBegin(PointerEvent pointer);
}
