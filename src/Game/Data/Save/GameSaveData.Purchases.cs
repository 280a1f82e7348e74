using Newtonsoft.Json;

namespace Tidemark.Game;

// Counters of purchases and equipment, for the statistics and the offers.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<string, int> _successfulIAPs = [];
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
}
