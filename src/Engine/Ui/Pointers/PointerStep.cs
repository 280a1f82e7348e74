namespace Tidemark.Engine;

internal enum PointerStep
{
    Down,
    Up,
    Click,
    DragReady,
    DragBegin,
    Drag,
    DragEnd,
    Scroll,
    Enter,
    Leave,
}
