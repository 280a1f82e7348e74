namespace Tidemark.Game;

/// <summary>Offers the load of a cart.</summary>
public sealed class ResourcePackOfferButton : GoodsOfferButton
{
    private IResourcePackOfferCallbackHandler? _handler;

    protected override string TicketPlacement => "ResourcePackOffer";

    public static ResourcePackOfferButton Create(IResourcePackOfferCallbackHandler handler, ResourceType type, int amount, Transform anchor)
    {
        var button = (ResourcePackOfferButton)ResourcePackOfferButtonFactory.Instance.Create();
        button._handler = handler;
        button.Initialize(type);
        button.ShowAmount(amount);
        button.Hover(anchor);
        return button;
    }

    protected override void OnTaken()
    {
        if (_handler is not { } cart)
            return;
        GameSaveData.Current.SetLastResourcePackOfferTime(cart.PackOfferID, World.Clock.UtcNow);
        cart.GiveOffer();
    }
}
