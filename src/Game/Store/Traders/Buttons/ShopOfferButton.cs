namespace Tidemark.Game;

/// <summary>A button that hovers over a trader who leads to a part of the store.</summary>
public sealed class ShopOfferButton : TraderButton<ShopOfferButtonType>
{
    public static ShopOfferButton Create(ShopOfferButtonType type, SpecialOfferTraderCallbackHandler handler, Transform anchor)
    {
        var button = (ShopOfferButton)ShopOfferButtonFactory.Instance.Create(type);
        button.Hover(handler, anchor);
        return button;
    }
}
