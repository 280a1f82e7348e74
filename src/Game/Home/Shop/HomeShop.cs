namespace Tidemark.Game;

/// <summary>The stands on which furniture is sold.</summary>
public sealed class HomeShop : Component
{
    [Authored(IsMain = true)] private List<HomeShopPlace> _homeShopPlaces = [];

    protected override void OnCreated() => _homeShopPlaces.ForEach(static place => place.Initialize());
}
