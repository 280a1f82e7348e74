namespace Tidemark.Engine;

/// <summary>The mouse has come onto the element, which would take a click now.</summary>
public interface IPointerEnter : IPointerHandler
{
    void OnPointerEnter(PointerEvent pointer);
}
