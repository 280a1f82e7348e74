namespace Tidemark.Engine;

/// <summary>The end of a drag; each one ends exactly once.</summary>
public interface IDragEnd : IPointerHandler
{
    void OnDragEnd(PointerEvent pointer);
}
