namespace Tidemark.Game;

/// <summary>A button that hovers over a trader who sells a pack, and shows which one.</summary>
public sealed class SpecialOfferButton : TraderButton<IAPStoreColorType>
{
    [Authored] private Image _icon = null!;

    public static SpecialOfferButton Create(IAPStoreColorType color, SpecialOfferTraderCallbackHandler handler, IAPStoreBundleType bundle, Transform anchor)
    {
        var button = (SpecialOfferButton)SpecialOfferButtonFactory.Instance.Create(color);
        button._icon.Sprite = World.Current.Content.Find<Sprite>(bundle.ToString());
        button.Hover(handler, anchor);
        return button;
    }
}
