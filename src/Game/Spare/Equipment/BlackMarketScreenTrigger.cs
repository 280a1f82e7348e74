namespace Tidemark.Game;

/// <summary>The stand of a trader who pays less.</summary>
public sealed class BlackMarketScreenTrigger : ScreenTrigger<ShopScreen, ShopScreen.Parameters>
{
    protected override ShopScreen.Parameters Parameters => new(IsBlackMarket: true);
}
