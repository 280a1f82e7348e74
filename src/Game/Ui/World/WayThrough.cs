namespace Tidemark.Game;

/// <summary>Who pulls at something that hovers over the level means the stick below it, and walks.</summary>
internal sealed class WayThrough : Component, IDragReady, IDragBegin, IDrag
{
    private const float Pull = 40;                  // units, more than a finger slips in a tap

    public void OnDragReady(PointerEvent pointer) => pointer.DragThreshold = Pull;

    public void OnDragBegin(PointerEvent pointer)
    {
        if (Joystick.Instance is { IsActiveAndEnabled: true } stick)
            World.Ui.PassOn(pointer, stick);
    }

    public void OnDrag(PointerEvent pointer) { }
}
