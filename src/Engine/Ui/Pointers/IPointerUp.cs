namespace Tidemark.Engine;

/// <summary>The press on the element ends, wherever the pointer is now.</summary>
public interface IPointerUp : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}
