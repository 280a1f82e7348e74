namespace Tidemark.Game;

/// <summary>A button that hovers over a trader who sells goods.</summary>
public sealed class ResourceSpecialOfferButton : TraderButton<ResourceSpecialOfferColor>
{
    [Authored] private UI3DScene _ui3DScene = null!;

    private ResourceSpecialOfferIcon? _icon;

    public static ResourceSpecialOfferButton Create(ResourceSpecialOfferColor color, SpecialOfferTraderCallbackHandler handler, string productId, Transform anchor)
    {
        var button = (ResourceSpecialOfferButton)ResourceSpecialOfferButtonFactory.Instance.Create(color);
        button._icon = ResourceSpecialOfferIcon.Create(productId, button._ui3DScene.Holder);
        button.Hover(handler, anchor);
        return button;
    }

    protected override void OnDisabled()
    {
        if (_icon.IsAlive())
            _icon.Destroy();
        _icon = null;
    }
}
