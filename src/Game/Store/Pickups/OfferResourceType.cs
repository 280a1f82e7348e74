namespace Tidemark.Game;

/// <summary>The offers that fall out of gathered things.</summary>
public enum OfferResourceType
{
    Tool = 0,
    Gold = 1,
    Chest = 2,
    HomeProductChest = 3,
}
