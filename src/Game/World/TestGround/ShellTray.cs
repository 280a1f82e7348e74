using System.Numerics;

namespace Tidemark.Game;

/// <summary>A tray with shells. The player can drag each shell about within the tray, except for the last one.</summary>
public sealed class ShellTray : TemplateList<TrayShell>, INeedsBox
{
    private const int ShellCount = 4;
    private const float Distance = 150;

    private Box Area => field ??= GetComponent<Box>()!;

    protected override void OnCreated() => Init(ShellCount, Lay);

    private void Lay(TrayShell shell, int index)
    {
        shell.Box.Position = new Vector2((index - (ShellCount - 1) / 2f) * Distance, 0);
        shell.Draggable.Dragged += IsBeyondEdge;
        if (index == ShellCount - 1)
            shell.Draggable.DragBegan += static _ => true;
    }

    private bool IsBeyondEdge(PointerEvent pointer) => !Area.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point) || !Area.Rect.Contains(point);
}
