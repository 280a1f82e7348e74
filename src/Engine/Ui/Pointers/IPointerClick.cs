namespace Tidemark.Engine;

/// <summary>The pointer went down on the element, and was lifted there.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent pointer);
}
