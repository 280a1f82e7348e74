namespace Tidemark.Engine;

/// <summary>The end of a drag. An element that was switched off meanwhile is not told.</summary>
public interface IDragEnd : IPointerHandler
{
    void OnDragEnd(PointerEvent pointer);
}
