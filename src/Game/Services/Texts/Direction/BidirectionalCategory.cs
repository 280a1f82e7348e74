namespace Tidemark.Game;

/// <summary>The direction in which a character is read.</summary>
public enum BidirectionalCategory
{
    /// <summary>The character has no direction of its own, like a digit or a space. It counts as one that is read from the left.</summary>
    Undefined = 0,
    LeftToRight = 1,
    RightToLeft = 2,
    RightToLeftArabic = 3,
}
