namespace Tidemark.Game;

/// <summary>On which side of the origin a text stands.</summary>
public enum VerticalAlignment
{
    Center = 0,
    Top = 1,
    Bottom = 2,
}
