namespace Tidemark.Engine;

/// <summary>The mouse has left the element, or a click would do nothing any more. Who is switched off meanwhile hears nothing.</summary>
public interface IPointerLeave : IPointerHandler
{
    void OnPointerLeave(PointerEvent pointer);
}
