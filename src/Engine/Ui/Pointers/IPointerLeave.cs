namespace Tidemark.Engine;

/// <summary>The mouse has left the element, or the element takes no more clicks. An element that was switched off is not told.</summary>
public interface IPointerLeave : IPointerHandler
{
    void OnPointerLeave(PointerEvent pointer);
}
