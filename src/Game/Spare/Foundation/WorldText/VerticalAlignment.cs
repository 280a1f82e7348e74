namespace Tidemark.Game;

/// <summary>Where a text stands: above, below or around its origin.</summary>
public enum VerticalAlignment
{
    Center = 0,
    Top = 1,
    Bottom = 2,
}
