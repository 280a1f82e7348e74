namespace Tidemark.Engine;

/// <summary>Stands beside a widget and tells which part it plays for a player without a mouse.</summary>
public interface IFocusHint
{
    FocusRole Role { get; }

    /// <summary>Of several widgets with the same role, the one with the least effort is taken.</summary>
    int Effort => 0;
}
