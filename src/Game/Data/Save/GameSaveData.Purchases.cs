using Newtonsoft.Json;

namespace Tidemark.Game;

// What the player has bought in the store, and counters of his equipment for the statistics.
public sealed partial class GameSaveData
{
    private const int MostTransactions = 100;

    [JsonProperty] private Dictionary<string, int> _successfulIAPs = [];
    [JsonProperty] private List<string> _transactions = [];
    [JsonProperty] private Dictionary<string, string> _paidProducts = [];      // the ids of products by the ids of their purchases
    [JsonProperty] private int _equipmentUpgrades;
    [JsonProperty] private int _equipmentFromDrop;
    [JsonProperty] private int _equipmentFromShop;

    public int TotalSuccessfulIAPs => _successfulIAPs.Values.Sum();

    public void TrackEquipmentUpgrade() => _equipmentUpgrades++;
    public void TrackEquipmentDrop() => _equipmentFromDrop++;
    public void TrackEquipmentBought() => _equipmentFromShop++;

    public void TrackSuccessfulIAP(string productId) => _successfulIAPs[productId] = GetSuccessfulIAPCount(productId) + 1;
    public bool HasSuccessfulIAP(string productId) => _successfulIAPs.ContainsKey(productId);
    public bool HasSuccessfulIAPs(IEnumerable<string> productIds) => productIds.Any(HasSuccessfulIAP);
    public IReadOnlyDictionary<string, int> GetSuccessfulIAPs() => _successfulIAPs;
    public int GetSuccessfulIAPCount(string productId) => _successfulIAPs.GetValueOrDefault(productId);

    /// <summary>Whether a product with this text in its id was bought.</summary>
    public bool HasSuccessfulIAPWithMask(string mask) => _successfulIAPs.Keys.Any(id => id.Contains(mask, StringComparison.Ordinal));

    /// <summary>Whether the player has got what he bought with this purchase.</summary>
    public bool HasTransaction(string id) => _transactions.Contains(id);

    /// <summary>
    /// The ids of the products by the ids of their purchases. Purchases that <see cref="HasTransaction"/> does not know still have to be
    /// handed over.
    /// </summary>
    public IReadOnlyDictionary<string, string> GetPaidProducts() => _paidProducts;

    /// <summary>Notes a purchase of another save, to be handed over in this one.</summary>
    public void OweProduct(string transactionId, string productId) => _paidProducts[transactionId] = productId;

    public void AddTransaction(string id, string productId)
    {
        _transactions.Add(id);
        _paidProducts[id] = productId;
        if (_transactions.Count <= MostTransactions)
            return;
        // The oldest purchases can be forgotten, as no store reports them again.
        _paidProducts.Remove(_transactions[0]);
        _transactions.RemoveAt(0);
    }
}
