namespace Tidemark.Game;

/// <summary>Makes the cards for baskets of goods, each in its colour.</summary>
public sealed class ResourceOfferScreenButtonFactory : Singleton<ResourceOfferScreenButtonFactory>
{
    [Authored(IsMain = true)] private List<ResourceOfferScreenButton> _templates = [];          // one for each ResourceSpecialOfferColor, in its order

    public ResourceOfferScreenButton Create(ResourceSpecialOfferColor color, Transform parent) => World.Instantiate(_templates[(int)color], parent);
}
