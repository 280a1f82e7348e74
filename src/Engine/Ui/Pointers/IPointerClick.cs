namespace Tidemark.Engine;

/// <summary>The pointer goes down and up on the same element.</summary>
public interface IPointerClick : IPointerHandler
{
    void OnPointerClick(PointerEvent pointer);
}
