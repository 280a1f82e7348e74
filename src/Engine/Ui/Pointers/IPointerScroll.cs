namespace Tidemark.Engine;

/// <summary>The wheel turns over the element, or keys scroll it.</summary>
public interface IPointerScroll : IPointerHandler
{
    void OnPointerScroll(PointerEvent pointer);
}
