namespace Tidemark.Game;

/// <summary>The stands that sell pieces for the home.</summary>
public sealed class HomeShop : Component
{
    [Authored(IsMain = true)] private List<HomeShopPlace> _homeShopPlaces = [];

    protected override void OnCreated() => _homeShopPlaces.ForEach(static place => place.Initialize());
}
