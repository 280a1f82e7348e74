namespace Tidemark.Game;

/// <summary>A shell that follows the pointer, unless a listener has cancelled the drag.</summary>
public sealed class TrayShell : Component, INeedsBox, IDrag
{
    [field: Authored] public Draggable Draggable { get; private set; } = null!;

    public Box Box => field ??= GetComponent<Box>()!;

    public void OnDrag(PointerEvent pointer)
    {
        if (!Draggable.IsDragBeganCancelled && !Draggable.IsDraggedCancelled)
            Box.Position += pointer.Delta / World.Ui.Scale;
    }
}
