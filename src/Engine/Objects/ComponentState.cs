namespace Tidemark.Engine;

/// <summary>How far a component has come in its life.</summary>
[Flags]
internal enum ComponentState : byte
{
    None = 0,
    Created = 1,
    On = 2,
    Started = 4,
    Dying = 8,
}
