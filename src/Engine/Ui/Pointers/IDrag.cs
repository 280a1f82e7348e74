namespace Tidemark.Engine;

/// <summary>The pointer drags the element. An element without this interface cannot be dragged, and gets none of the other drag events either.</summary>
public interface IDrag : IPointerHandler
{
    void OnDrag(PointerEvent pointer);
}
