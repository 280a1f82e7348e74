using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>What the player has bought once and for ever. It is kept with the preferences, apart from the save.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class IapServiceData
{
    public const string PlayerPrefsKey = "IapService";

    [JsonProperty("pp")] private HashSet<string>? _purchasedProductIds;

    public HashSet<string> PurchasedProductIds => _purchasedProductIds ??= [];

    private static Preferences Preferences => World.Current.Preferences;

    public static IapServiceData LoadOrCreate()
    {
        try
        {
            return JsonConvert.DeserializeObject<IapServiceData>(Preferences.GetString(PlayerPrefsKey)) ?? new IapServiceData();
        }
        catch (JsonException error)
        {
            Log.Error("The list of purchases makes no sense; a new one begins.", error);
            return new IapServiceData();
        }
    }

    public static void Delete() => Preferences.Delete(PlayerPrefsKey);

    /// <returns>False for a product that the player does not own for ever.</returns>
    public bool KeepPurchasedProduct(StoreProduct? product)
    {
        if (product is not { Type: ProductType.NonConsumable })
            return false;
        PurchasedProductIds.Add(product.Id);
        return true;
    }

    public void Save()
    {
        _ = PurchasedProductIds;
        Preferences.Set(PlayerPrefsKey, JsonConvert.SerializeObject(this));
        Preferences.Flush();
    }
}
