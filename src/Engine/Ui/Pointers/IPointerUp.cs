namespace Tidemark.Engine;

/// <summary>The mouse button or finger that went down on the element is lifted, wherever it is now, or begins to drag something else.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}
