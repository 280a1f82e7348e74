namespace Tidemark.Game;

/// <summary>The kinds of chests, by what they offer or hold.</summary>
public enum OfferResourceType
{
    Tool = 0,
    Gold = 1,
    Chest = 2,
    HomeProductChest = 3,
}
