namespace Tidemark.Game;

/// <summary>The looks of a counter of goods, such as a price tag.</summary>
public enum ResourceIndicatorType
{
    None = -1,
    Simple = 0,
    /// <summary>Shows two numbers, such as "3/10": what is there, and what is asked for or fits in.</summary>
    Comparable = 1,
    Unlock = 2,
    Floor = 3,
}
