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

    /// <summary>The number of fingers that are told apart; their pointers are 1 to this.</summary>
    public const int MostFingers = 10;

    /// <summary>The pointer with which keys press the focused widget. No device reports it.</summary>
    internal const int Keys = MostFingers + 1;
}
