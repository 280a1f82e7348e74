using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A finger on the screen, or the mouse with its left button held. Places are in pixels from the lower left corner.</summary>
public readonly record struct Touch(int Pointer, TouchPhase Phase, Vector2 Position, Vector2 PressPosition)
{
    public bool IsDown => Phase is TouchPhase.Began or TouchPhase.Moved or TouchPhase.Stationary;
}
