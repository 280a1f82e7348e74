namespace Tidemark.Game;

/// <summary>A trader with the crown of the captain's club. He sells nothing: players join the club in the store.</summary>
public sealed class VipOfferTraderTrigger : OfferPoint, SpecialOfferTraderCallbackHandler
{
    public override bool IsAvailable => true;

    public void ShowSpecialOffer() { }

    protected override IHoveringButton CreateButton() => ShopOfferButton.Create(ShopOfferButtonType.VIP, this, Anchor);
}
