namespace Tidemark.Engine;

/// <summary>The mouse has come onto the element, which would take a click now. Only the mouse can do so: a finger is either pressed down or away.</summary>
public interface IPointerEnter : IPointerHandler
{
    void OnPointerEnter(PointerEvent pointer);
}
