using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has paid for at building sites, such as land, buildings and tools, and the blueprints for some of it.
public sealed partial class GameSaveData
{
    [JsonProperty] private HashSet<string> _purchasedProducts = [];
    [JsonProperty] private HashSet<string> _productSpecialTransactions = [];
    [JsonProperty] private Dictionary<string, int> _purchasedEndlessProducts = [];
    [JsonProperty] private HashSet<string> _purchasedProductBlueprints = [];
    [JsonProperty] private HashSet<string> _usedProductBlueprints = [];
    [JsonProperty] private HashSet<string> _productsWithClosedChest = [];
    [JsonProperty] private bool _prepurchasedTrees;

    public event Action<string>? BlueprintPurchased;

    /// <summary>Whether the building sites of fruit trees count as paid.</summary>
    public bool PrepurchasedTrees => _prepurchasedTrees || Settings.PrepurchasedTrees;

    public bool IsProductPurchased(string id) => _purchasedProducts.Contains(id);
    public void PurchaseProduct(string id) => _purchasedProducts.Add(id);
    public void UnpurchaseProduct(string id) => _purchasedProducts.Remove(id);

    public bool HasProductSpecialPurchaseTransaction(string id) => _productSpecialTransactions.Contains(id);
    public void AddProductSpecialPurchaseTransaction(string id) => _productSpecialTransactions.Add(id);

    // The building sites whose chest the player has not opened yet.
    public bool HasClosedChest(string id) => _productsWithClosedChest.Contains(id);
    public void AddClosedChest(string id) => _productsWithClosedChest.Add(id);
    public void RemoveClosedChest(string id) => _productsWithClosedChest.Remove(id);

    public void PurchaseEndlessProduct(string id) => _purchasedEndlessProducts[id] = GetEndlessProductPurchasesCount(id) + 1;

    /// <summary>How often the product was bought, less one: -1 before the first purchase.</summary>
    public int GetEndlessProductPurchasesCount(string id) => _purchasedEndlessProducts.GetValueOrDefault(id, -1);

    public bool IsProductBlueprintPurchased(string id) => _purchasedProductBlueprints.Contains(id);
    public int GetPurchasedBlueprintsCount() => _purchasedProductBlueprints.Count;

    public void PurchaseBlueprintProduct(string id)
    {
        if (IsProductBlueprintPurchased(id))
            return;
        Around.TrackItem(id + "Blueprint");
        _purchasedProductBlueprints.Add(id);
        BlueprintPurchased?.Invoke(id);
    }

    public bool IsProductBlueprintUsed(string id) => _usedProductBlueprints.Contains(id);
    public void UseBlueprintProduct(string id) => _usedProductBlueprints.Add(id);
}
