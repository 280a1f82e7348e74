using Newtonsoft.Json;

namespace Tidemark.Game;

// What the pedestals of the home shop show, and which furniture lies in chests.
public sealed partial class GameSaveData
{
    [JsonProperty] private List<string> _presentedInShopHomeProducts = [];
    [JsonProperty] private Dictionary<string, HomeShopPlaceContainer> _homeShopPlaces = [];

    public bool WasHomeProductPresented(string id) => _presentedInShopHomeProducts.Contains(id);

    public HomeShopPlaceContainer GetHomeShopPlaceContainer(string placeId) => GetOrCreate(_homeShopPlaces, placeId);

    /// <summary>The piece of furniture on a pedestal. If an empty pedestal has waited long enough, this chooses its next piece.</summary>
    /// <returns>An empty text while the pedestal is empty.</returns>
    public string GetNextShopPlaceProduct(string placeId)
    {
        var place = GetHomeShopPlaceContainer(placeId);
        if (place.HasProduct || !place.IsTimeToUpdatePresentation)
            return place.Product;

        var types = Settings.GetHomeShopPlaceDescriptor(placeId)?.ObjectTypes ?? [];
        var product = GetNextProduct(types);
        if (product.Length == 0)
        {
            // Each piece for this pedestal was shown or bought, so a new round begins.
            ResetPresentedInShopHomeProducts();
            product = GetNextProduct(types);
        }
        if (product.Length > 0)
            place.UpdatePresentationTime();
        return place.Product = product;
    }

    /// <summary>Whether another piece of furniture will come to a pedestal.</summary>
    public bool HasProductForShopPlace(string placeId)
    {
        var types = Settings.GetHomeShopPlaceDescriptor(placeId)?.ObjectTypes ?? [];
        return Settings.HomePartContentDescriptors.Any(part => IsSoldFor(part, types) && !WasHomeProductPurchased(part.Id) && _homeShopPlaces.Values.All(place => place.Product != part.Id));
    }

    /// <summary>Chooses a piece of furniture that no pedestal has shown in this round.</summary>
    /// <param name="types">The kinds to choose from; an empty list allows all.</param>
    public string GetNextProduct(IReadOnlyList<InteriorObjectType> types)
    {
        var next = Settings.GetFirstHomePartsForShop().Find(part => IsForShop(part, types))
            ?? Settings.HomePartContentDescriptors.Where(part => IsForShop(part, types)).ToList().RandomOrDefault();
        if (next is null)
            return "";
        _presentedInShopHomeProducts.Add(next.Id);
        return next.Id;
    }

    /// <summary>Starts a new round. The pieces that stand on pedestals now still count as shown.</summary>
    public void ResetPresentedInShopHomeProducts() =>
        _presentedInShopHomeProducts = [.. _homeShopPlaces.Values.Where(place => place.HasProduct).Select(place => place.Product)];

    /// <summary>A piece of furniture for a chest at home; empty if there is none at present.</summary>
    public string GetNextHomeProductForDropInShopAndHouse() => GetAvailableHomeProductIds(Settings.GetHomePartsForDropInHomeAndShop()).RandomOrDefault() ?? "";

    /// <summary>The next piece of furniture from the bosses' chests of the player's island; empty if none is left.</summary>
    public string GetNextHomeProductForDropInCave()
    {
        var island = Settings.GetIslandMapTypeByLevelName(LastIslandLocation);
        return Settings.HomePartLevelDropDescriptors.Find(drop => drop.IslandMapType == island)?.ObjectIds.Find(IsHomeProductFree) ?? "";
    }

    /// <summary>The furniture among these pieces that can be offered to the player now.</summary>
    public List<string> GetAvailableHomeProductIds(IEnumerable<string> ids) => [.. ids.Where(id => IsHomeProductFree(id) && !Settings.IsHomePartForDrop(id))];

    private bool IsForShop(HomePartContentDescriptor part, IReadOnlyList<InteriorObjectType> types) => IsSoldFor(part, types) && IsHomeProductFree(part.Id);

    private static bool IsSoldFor(HomePartContentDescriptor part, IReadOnlyList<InteriorObjectType> types) =>
        (types.Count == 0 || types.Contains(part.ObjectType)) && !Settings.IsHomePartForDrop(part.Id);

    private bool IsHomeProductFree(string id) => !WasHomeProductPurchased(id) && !WasHomeProductPresented(id);

    private void ClearShopPlaces(string product)
    {
        foreach (var place in _homeShopPlaces.Values.Where(place => place.Product == product))
        {
            place.Product = "";
            place.UpdatePresentationTime();
        }
    }
}
