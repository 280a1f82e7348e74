namespace Tidemark.Game;

/// <summary>The looks of the buttons and cards that offer goods.</summary>
public enum ResourceSpecialOfferColor
{
    Blue = 0,
    Green = 1,
    Violet = 2,
    Orange = 3,
}
