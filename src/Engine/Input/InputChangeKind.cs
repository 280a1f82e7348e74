namespace Tidemark.Engine;

internal enum InputChangeKind
{
    KeyDown,
    KeyRepeat,
    KeyUp,
    Text,
    Pointer,
    Stick,
}
