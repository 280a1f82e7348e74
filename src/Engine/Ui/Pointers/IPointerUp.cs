namespace Tidemark.Engine;

/// <summary>The mouse button or finger that went down on the element is lifted, wherever it is now, or begins to drag something else. It is also told when the system ends the press.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}
