using Newtonsoft.Json;

namespace Tidemark.Game;

// Each line under 'goods' in the settings describes one kind of goods. The other sections take over its values, unless they already describe these goods.
public sealed partial class GameSettings
{
    [Authored, JsonIgnore] private GoodsSettings _goodsSettings = new();

    /// <summary>All kinds of goods except fossils, in the order of the HUD.</summary>
    public IReadOnlyList<GoodsDescriptor> Goods => _goodsSettings.Goods;

    public GoodsDescriptor? GetGoods(ResourceType type) => _goodsSettings.Goods.Find(goods => goods.Type == type);

    protected override void OnLoaded()
    {
        foreach (var goods in _goodsSettings.Goods)
        {
            AddView(goods);
            AddTrade(goods);
            AddOrigin(goods);
            AddProduction(goods);
        }
        for (var fossil = ResourceType.FossilStart; fossil <= ResourceType.FossilEnd; fossil++)
        {
            if (GetResourceDescription(fossil) is null)
                _resourceViewSettings.ResourceDescriptions.Add(new ResourceDescription { Type = fossil, NameKey = GetFossilNameKey(fossil) });
        }
    }

    /// <summary>The four fossils of one monument share a name.</summary>
    private static string GetFossilNameKey(ResourceType fossil) => fossil.ToString().TrimEnd('1', '2', '3', '4').ToLowerInvariant() + "_name_key";

    private static void AddMissing<T>(List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    private void AddView(GoodsDescriptor goods)
    {
        if (GetResourceDescription(goods.Type) is not null)
            return;
        _resourceViewSettings.ResourceDescriptions.Add(new ResourceDescription
        {
            Type = goods.Type,
            NameKey = goods.NameKey ?? Resource.GetLocalizationKey(goods.Type),
            FirstTimeFoundInfoKey = goods.FirstTimeFoundInfoKey,
        });
    }

    private void AddTrade(GoodsDescriptor goods)
    {
        if (goods.Price > 0 && GetResourceExchangeRate(goods.Type) is null)
            _shopSettings.ResourceExchanges.Add(ResourceExchangeRate.Create(goods.Type, 1, goods.Price));
        if (!goods.IsCommon)
            return;
        if (GetGemShopPrice(goods.Type) == 0)
            _shopSettings.GemShopPrices.Add(ResourceSet.Create(goods.Type, 1));
        AddMissing(_iapSettings.ShopResourceOrder, goods.Type);
        AddMissing(_playerCharacterSettings.ResourceTypesToDropWithDeath, goods.Type);
    }

    private void AddOrigin(GoodsDescriptor goods)
    {
        var places = goods.Origin switch
        {
            GoodsOrigin.Homeshore => _levelSettings.LevelResources,
            GoodsOrigin.DistantIslands => _wildIslandSettings.DistantResources,
            GoodsOrigin.Underground => _levelSettings.UndergroundLevelResources,
            _ => null,
        };
        if (places is not null)
            AddMissing(places, goods.Type);
    }

    private void AddProduction(GoodsDescriptor goods)
    {
        var isMade = goods.FromCount > 0;
        if (goods.ReviveTime > 0 && GetResourceEmitterSettings(goods.Type) is null)
            _resourceEmitterParameters.ResourceEmitterSettings.Add(ResourceEmitterSettings.Create(goods.Type, goods.ReviveTime));
        if (goods.ResourcesPerMinute > 0 && GetResourceMineSettings(goods.Type) is null)
        {
            _resourceFactoryAndMineSettings.ResourceMineSettings.Add(new ResourceMineSettings
            {
                ResourceType = goods.Type,
                ResourcesPerMinute = goods.ResourcesPerMinute,
                FromCount = Math.Max(1, goods.FromCount),
            });
        }
        if (goods.Capacity == UpgradeType.None)
            return;
        if (isMade)
            AddMissing(_upgradeSettings.UpgradeFactoryTypes, goods.Capacity);
        if (GetUpgradeContentDescriptor(goods.Capacity) is null)
            _upgradeSettings.UpgradeContentDescriptors.Add(new UpgradeContentDescriptor { UpgradeType = goods.Capacity, Goods = goods.Type });
        if (GetUpgradeEconomyDescriptor(goods.Capacity) is null)
            _upgradeSettings.UpgradeEconomyDescriptors.Add((isMade ? _goodsSettings.FactoryCapacity : _goodsSettings.MineCapacity).For(goods.Capacity));
    }

    private sealed class GoodsSettings
    {
        /// <summary>The price of each larger size of a mine, and how much it holds.</summary>
        [field: Authored] public UpgradeEconomyDescriptor MineCapacity { get; private set; } = new();

        /// <summary>The price of each larger size of a factory, and how much it holds.</summary>
        [field: Authored] public UpgradeEconomyDescriptor FactoryCapacity { get; private set; } = new();

        [field: Authored] public List<GoodsDescriptor> Goods { get; private set; } = [];
    }
}
