namespace Tidemark.Engine;

/// <summary>What went down on the element is lifted, wherever it is now, or has begun to drag something else.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}
