namespace Tidemark.Engine;

/// <summary>The mouse has left the element, or a click would do nothing any more. An element that was switched off meanwhile is not told.</summary>
public interface IPointerLeave : IPointerHandler
{
    void OnPointerLeave(PointerEvent pointer);
}
