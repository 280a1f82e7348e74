namespace Tidemark.Engine;

/// <summary>The mouse button or a finger goes down on the element.</summary>
public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerEvent pointer);
}
