namespace Tidemark.Engine;

/// <summary>The pointer presses the element, and may drag it next. A list that still glides after the last drag should stop now.</summary>
public interface IDragReady : IPointerHandler
{
    void OnDragReady(PointerEvent pointer);
}
