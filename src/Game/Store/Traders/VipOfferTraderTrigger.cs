namespace Tidemark.Game;

/// <summary>Wears the crown of the captain's club, and leads nowhere: players join it in the store.</summary>
public sealed class VipOfferTraderTrigger : OfferPoint, SpecialOfferTraderCallbackHandler
{
    public override bool IsAvailable => true;

    public void ShowSpecialOffer() { }

    protected override IHoveringButton CreateButton() => ShopOfferButton.Create(ShopOfferButtonType.VIP, this, Anchor);
}
