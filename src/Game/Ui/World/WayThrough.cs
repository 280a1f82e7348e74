namespace Tidemark.Game;

/// <summary>Lets the player steer the hero with a drag that begins on a hovering button or popup.</summary>
internal sealed class WayThrough : Component, IDragReady, IDragBegin, IDrag
{
    private PointerEvent? _press;                   // a press that may still become a drag

    // A key can press a button, but not drag.
    public void OnDragReady(PointerEvent pointer) => (_press, pointer.DragThreshold) = (pointer.IsKey ? null : pointer, PointerEvent.Pull);

    public void OnDragBegin(PointerEvent pointer) => PassOn();

    public void OnDrag(PointerEvent pointer) { }

    // If the button disappears during a press, the stick takes over the press at once.
    protected override void OnDisabled() => PassOn();

    private void PassOn()
    {
        if (_press is { } press && Joystick.Instance is { IsActiveAndEnabled: true } stick)
            World.Ui.PassOn(press, stick);
        _press = null;
    }
}
