namespace Tidemark.Engine;

/// <summary>The pointer goes down and up on the same element, and has dragged nothing else in between.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent pointer);
}
