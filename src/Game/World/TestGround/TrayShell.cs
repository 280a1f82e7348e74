namespace Tidemark.Game;

/// <summary>Follows the pointer unless somebody has called its drag off.</summary>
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
