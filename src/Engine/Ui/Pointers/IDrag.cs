namespace Tidemark.Engine;

/// <summary>The pointer moves on. Only objects with this one are dragged.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerEvent pointer);
}
