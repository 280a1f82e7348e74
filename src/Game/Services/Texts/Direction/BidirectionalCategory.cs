namespace Tidemark.Game;

/// <summary>The direction in which a character is read.</summary>
public enum BidirectionalCategory
{
    /// <summary>The character follows its neighbours, as digits and spaces do.</summary>
    Undefined = 0,
    LeftToRight = 1,
    RightToLeft = 2,
    RightToLeftArabic = 3,
}
