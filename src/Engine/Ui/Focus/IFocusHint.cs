namespace Tidemark.Engine;

/// <summary>A component on a widget that tells which part the widget plays for a player without a mouse.</summary>
public interface IFocusHint
{
    FocusRole Role { get; }

    /// <summary>Of several widgets with the same role on a page, the one with the least effort is taken, unless another covers it.</summary>
    int Effort => 0;
}
