namespace Tidemark.Game;

/// <summary>The looks of a price tag.</summary>
public enum ResourceIndicatorType
{
    None = -1,
    Simple = 0,
    /// <summary>With the amount that is there already.</summary>
    Comparable = 1,
    Unlock = 2,
    Floor = 3,
}
