namespace Tidemark.Game;

/// <summary>What a button in the home buys.</summary>
public enum HomeShopPurchaseButtonType
{
    /// <summary>The piece on the stand.</summary>
    Product = 0,
    /// <summary>The next level of the home, at the door of a room.</summary>
    Place = 1,
    /// <summary>The next piece at once, without the wait for it.</summary>
    SkipTimer = 2,
}
