namespace Tidemark.Engine;

/// <summary>A press that may become a drag. An element that glides by itself should stop now.</summary>
public interface IDragReady : IPointerHandler
{
    void OnDragReady(PointerEvent pointer);
}
