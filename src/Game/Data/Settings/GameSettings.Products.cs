using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private GameSettingsList<ProductEconomyDescriptor> _priceDescriptors = new();
    [Authored] private ProductSettings _productSettings = new();

    public List<ProductEconomyDescriptor> PriceDescriptors => _priceDescriptors.List;

    /// <summary>Whether the building sites of fruit trees count as paid from the start.</summary>
    public bool PrepurchasedTrees => _productSettings.PrepurchasedTrees;

    /// <summary>Seconds that the lighthouse keeper needs for the next chart.</summary>
    public float MapPurchaseTimeout => _productSettings.MapPurchaseTimeout;

    /// <param name="useOverride">Whether the descriptor with a special price, if there is one, replaces the usual one.</param>
    public ProductEconomyDescriptor? GetProductEconomyDescriptor(string id, bool useOverride = true) =>
        (useOverride ? _productSettings.PriceOverrideDescriptors.Find(product => product.Id == id) : null) ?? PriceDescriptors.Find(product => product.Id == id);

    public bool ContainsProduct(string id, bool useOverride = true) => GetProductEconomyDescriptor(id, useOverride) is not null;

    /// <summary>The price of a product. Each resource is listed once.</summary>
    public List<ResourceSet> GetProductPrice(string id, bool useOverride = true)
    {
        var price = new List<ResourceSet>();
        foreach (var part in GetProductEconomyDescriptor(id, useOverride)?.Price ?? [])
        {
            if (part.Count <= 0)
                continue;
            // The game no longer has Fish2 and Fish3, so a price that still names one of them but no Fish asks for Fish instead.
            var isOldFish = part.Type is ResourceType.Fish2 or ResourceType.Fish3 && !price.Exists(other => other.Type == ResourceType.Fish);
            var due = isOldFish ? ResourceSet.Create(ResourceType.Fish, part.Count) : part;
            if (!price.Exists(other => other.Type == due.Type))
                price.Add(due);
        }
        return price;
    }

    /// <summary>The usual price, even if a special price replaces it.</summary>
    public IReadOnlyList<ResourceSet> GetProductPriceDirectry(string id) => GetProductEconomyDescriptor(id, useOverride: false)?.Price ?? [];

    public IReadOnlyList<string> GetProductLockedProducts(string id) => GetProductEconomyDescriptor(id)?.LockedProducts ?? [];
    public IReadOnlyList<string> GetProductParentProducts(string id) => GetProductEconomyDescriptor(id)?.ParentProducts ?? [];
    public bool GetProductBlueprintRequirement(string id) => GetProductEconomyDescriptor(id) is { BlueprintRequired: true };

    public void AddProduct(string id) => PriceDescriptors.Add(ProductEconomyDescriptor.Create(id));

    /// <param name="productLevel">The purchases so far, as <see cref="GameSaveData.GetEndlessProductPurchasesCount"/> counts them.</param>
    public List<ResourceSet> GetEndlessProductPrice(string id, int productLevel) => GetEndlessProduct(id)?.GetPrice(productLevel) ?? [];

    public bool GetEndlessProductBlueprintRequirement(string id) => GetEndlessProduct(id) is { BlueprintRequired: true };
    public Sprite? GetProductIcon(string id) => _productSettings.ProductContentDescriptors.Find(product => product.Id == id)?.Icon ?? World.Current.Content.Find<Sprite>(id);

    /// <summary>The text key of what is said when a building is finished.</summary>
    public string? GetProductPurchaseMessage(string id) => _productSettings.ProductTextDescriptors.Find(product => product.Id == id)?.PurchaseMessage;

    public BlueprintContentDescriptor? GetBlueprintDescriptor(string id) => _productSettings.BlueprintContentDescriptors.Find(blueprint => blueprint.Id == id);
    public Sprite? GetBlueprintIcon(string id) => GetBlueprintDescriptor(id)?.Icon;

    /// <summary>The price of a blueprint in a laboratory.</summary>
    /// <param name="index">The place of the blueprint in the list of that laboratory.</param>
    public ResourceSet GetBlueprintPrice(int index) =>
        _productSettings.BlueprintPrices is { Count: > 0 } prices ? prices[Math.Clamp(index, 0, prices.Count - 1)] : ResourceSet.Create(ResourceType.Gold, 10);

    /// <summary>What it costs, besides the fossils, to put a blueprint together.</summary>
    public ResourceSet GetBlueprintCraftPrice(string id) =>
        _productSettings.BlueprintCraftPrices.Find(blueprint => blueprint.Id == id)?.Price ?? ResourceSet.Create(ResourceType.Gold, 10);

    private EndlessProductEconomyDescriptor? GetEndlessProduct(string id) => _productSettings.EndlessPriceDescriptors.Find(product => product.Id == id);

    private sealed class ProductContentDescriptor : ProductDescriptor
    {
        [field: Authored] public Sprite? Icon { get; private set; }
    }

    private sealed class ProductTextDescriptor : ProductDescriptor
    {
        [field: Authored(Names = typeof(TextNames))] public string PurchaseMessage { get; private set; } = "";
    }

    private sealed class BlieprintEconomyDescriptor : ProductDescriptor
    {
        [field: Authored] public ResourceSet? Price { get; private set; }
    }

    private sealed class ProductSettings
    {
        [field: Authored, JsonIgnore] public List<ProductContentDescriptor> ProductContentDescriptors { get; private set; } = [];
        [field: Authored] public List<ProductTextDescriptor> ProductTextDescriptors { get; private set; } = [];
        [field: Authored] public List<ProductEconomyDescriptor> PriceOverrideDescriptors { get; private set; } = [];
        [field: Authored] public List<EndlessProductEconomyDescriptor> EndlessPriceDescriptors { get; private set; } = [];
        [field: Authored, JsonIgnore] public List<BlueprintContentDescriptor> BlueprintContentDescriptors { get; private set; } = [];
        [field: Authored] public List<ResourceSet> BlueprintPrices { get; private set; } = [];
        [field: Authored] public List<BlieprintEconomyDescriptor> BlueprintCraftPrices { get; private set; } = [];
        [field: Authored] public bool PrepurchasedTrees { get; private set; }
        [field: Authored] public float MapPurchaseTimeout { get; private set; } = 300;
    }
}
