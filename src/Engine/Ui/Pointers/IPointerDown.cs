namespace Tidemark.Engine;

/// <summary>The mouse button, a finger, or a key that presses widgets goes down on the element.</summary>
public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerEvent pointer);
}
