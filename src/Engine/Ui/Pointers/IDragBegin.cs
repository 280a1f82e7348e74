namespace Tidemark.Engine;

/// <summary>The pointer has moved far enough to mean it.</summary>
public interface IDragBegin : IPointerHandler
{
    void OnDragBegin(PointerEvent pointer);
}
