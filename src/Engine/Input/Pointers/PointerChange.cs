using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A change of the mouse or a finger, such as a press or a move.</summary>
/// <param name="Pointer"><see cref="Mouse"/>, or the finger counted from 1.</param>
/// <param name="Position">In pixels from the lower left corner.</param>
/// <param name="Scroll">Notches of the wheel, up and right positive.</param>
public readonly record struct PointerChange(int Pointer, PointerPhase Phase, Vector2 Position, Vector2 Scroll = default)
{
    /// <summary>The mouse with its left button.</summary>
    public const int Mouse = 0;

    /// <summary>If more fingers than this touch the screen at once, the others are ignored.</summary>
    public const int MostFingers = 10;

    /// <summary>When the player presses a button on the screen with a key or a gamepad, the interface treats it as a touch by this pointer.</summary>
    internal const int Keys = MostFingers + 1;
}
