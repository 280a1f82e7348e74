namespace Tidemark.Engine;

/// <summary>The pointer moves on while it drags the element. Only objects with a component that takes this event are dragged.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerEvent pointer);
}
