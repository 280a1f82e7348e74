namespace Tidemark.Engine;

/// <summary>The wheel turns over the element.</summary>
public interface IPointerScroll : IPointerHandler
{
    void OnPointerScroll(PointerEvent pointer);
}
