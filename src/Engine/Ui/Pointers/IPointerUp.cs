namespace Tidemark.Engine;

/// <summary>The pointer that went down on the element is lifted, wherever it is now, or begins to drag something else. The element is also told when the system ends the press.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}
