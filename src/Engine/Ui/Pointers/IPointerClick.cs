namespace Tidemark.Engine;

/// <summary>Pressed and released on the same element.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent pointer);
}
