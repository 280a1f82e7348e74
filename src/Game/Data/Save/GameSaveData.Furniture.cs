using Newtonsoft.Json;

namespace Tidemark.Game;

// The furniture that the player owns. Floors and walls for rooms count as furniture, too.
public sealed partial class GameSaveData
{
    [JsonProperty] private List<string> _purchasedHomeProducts = [];
    [JsonProperty] private List<string> _placedHomeProducts = [];
    [JsonProperty] private Dictionary<HomeScreenType, List<string>> _newPurchasedHomeProducts = [];

    public event Action<string>? HomeProductWasPurchased;
    public event Action<string>? HomeProductWasPlaced;

    /// <summary>Raised with true when there is new furniture, with false when some is no longer new.</summary>
    public event Action<bool>? NewHomeProductCountChange;

    /// <summary>Whether the present mission asks the player to buy furniture.</summary>
    public bool HomeProductMissionActive { get; set; }

    public int NewPurchasedHomeProductsCount => _newPurchasedHomeProducts.Values.Sum(products => products.Count);

    public IReadOnlyList<string> GetPurchasedHomeProducts()
    {
        foreach (var id in Settings.PrepurchasedHomeParts)
            AddOnce(_purchasedHomeProducts, id);
        return _purchasedHomeProducts;
    }

    public bool WasHomeProductPurchased(string id) => GetPurchasedHomeProducts().Contains(id);
    public bool WasHomeProductPlaced(string id) => _placedHomeProducts.Contains(id);

    public void PurchaseHomeProduct(string id)
    {
        if (WasHomeProductPurchased(id))
            return;
        Around.LogEvent(GameEventType.HomeProductPurchase, id);
        ClearShopPlaces(id);
        _purchasedHomeProducts.Add(id);
        if (HomeProductMissionActive)
            TutorialXP += Settings.HomeProductXP;
        else
            XP += Settings.HomeProductXP;
        HomeProductWasPurchased?.Invoke(id);
        AddNewPurchasedHomeProduct(id);
    }

    /// <summary>The experience that the home would get if this piece of furniture were placed now.</summary>
    public int GetHomeXPForPlacing(string id) =>
        !WasHomeProductPlaced(id) && !Settings.PrepurchasedHomeParts.Contains(id) && Settings.GetHomePartEconomyDescriptor(id) is { } part
            ? Settings.GetHomeXPValueByPrice(part.Price) : 0;

    /// <summary>Notes that a piece of furniture was placed in a room.</summary>
    public void PlacedHomeProduct(string id)
    {
        var wasNew = false;
        foreach (var products in _newPurchasedHomeProducts.Values)
            wasNew |= products.Remove(id);
        if (wasNew)
            NewHomeProductCountChange?.Invoke(false);
        if (WasHomeProductPlaced(id))
            return;
        var experience = GetHomeXPForPlacing(id);
        _placedHomeProducts.Add(id);
        if (experience > 0)
            HomeXp += experience;
        Around.LogEvent(GameEventType.HomeProductPlace, id);
        HomeProductWasPlaced?.Invoke(id);
    }

    /// <summary>Marks a piece of furniture as new in its tab of the home editor.</summary>
    public void AddNewPurchasedHomeProduct(string id)
    {
        if (string.IsNullOrWhiteSpace(id) || Settings.GetHomePartContentDescriptor(id) is not { } part)
            return;
        var products = GetOrCreate(_newPurchasedHomeProducts, part.ScreenType);
        if (products.Contains(id))
            return;
        products.Add(id);
        NewHomeProductCountChange?.Invoke(true);
    }

    public int GetNewPurchasedHomeProducts(HomeScreenType screen) => _newPurchasedHomeProducts.GetValueOrDefault(screen)?.Count ?? 0;
    public bool IsNewPurchasedHomeProduct(string id) => _newPurchasedHomeProducts.Values.Any(products => products.Contains(id));

    public void ClearNewPurchasedHomeProducts(HomeScreenType screen)
    {
        _newPurchasedHomeProducts.Remove(screen);
        NewHomeProductCountChange?.Invoke(false);
    }

    /// <summary>The piece of furniture that the player owns and should place next; null if there is none.</summary>
    public string? FindHomeProductToPlace()
    {
        if (CurrentTutorial.Contains(UpgradeHomeMissionCondition.UpgradeHomeMissionMask, StringComparison.Ordinal))
            return _purchasedHomeProducts.Find(id => !Settings.PrepurchasedHomeParts.Contains(id) && IsToBePlaced(id));
        var asked = CurrentTutorial switch
        {
            "PurchaseHome" => Settings.FirstTutorialHomeProductPurchaseId,
            "Place_HomeProduct_Bed" => Settings.FirstPurchaseTutorialHomeProductPurchaseId,
            _ => null,
        };
        return asked is not null && IsToBePlaced(asked) ? asked : null;
    }

    private bool IsToBePlaced(string id) => Settings.GetHomePartEconomyDescriptor(id) is not null && WasHomeProductPurchased(id) && !WasHomeProductPlaced(id);
}
