namespace Tidemark.Engine;

/// <summary>The mouse, a finger or a key presses the element.</summary>
public interface IPointerDown : IPointerHandler
{
    void OnPointerDown(PointerEvent pointer);
}
