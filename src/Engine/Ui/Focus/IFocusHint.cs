namespace Tidemark.Engine;

/// <summary>Tells which role a widget has for a player without a mouse.</summary>
public interface IFocusHint
{
    FocusRole Role { get; }

    /// <summary>If several widgets have the same role, keys press the one with the lowest number, unless another one lies over it.</summary>
    int Effort => 0;
}
