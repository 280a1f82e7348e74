namespace Tidemark.Engine;

/// <summary>Tells which role a widget has for a player without a mouse.</summary>
public interface IFocusHint
{
    FocusRole Role { get; }

    /// <summary>Of several widgets with the same role, the one with the least effort is mostly taken.</summary>
    int Effort => 0;
}
