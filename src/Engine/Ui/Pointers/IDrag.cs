namespace Tidemark.Engine;

/// <summary>The pointer moves on while it drags the element. Only objects with such a component are dragged.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerEvent pointer);
}
