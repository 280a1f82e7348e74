namespace Tidemark.Game;

// How much mines and factories hold.
public sealed partial class GameplayData
{
    private Dictionary<ResourceType, BaseValueContainer>? _capacities;

    // Made when first needed, as the settings may be missing before.
    private Dictionary<ResourceType, BaseValueContainer> Capacities => _capacities ??= GameSettings.Instance.Goods
        .Where(goods => goods.Capacity != UpgradeType.None)
        .ToDictionary(goods => goods.Type, goods => goods.CapacityBonus == StatType.None
            ? (BaseValueContainer)new UpgradeValueContainer(goods.Capacity)
            : new BoostAndUpgradeValueContainer(goods.Capacity, goods.CapacityBonus));

    /// <summary>How much the mine or factory of these goods holds; null if no upgrade enlarges it.</summary>
    public BaseValueContainer? GetCapacity(ResourceType product) => Capacities.GetValueOrDefault(product);
}
