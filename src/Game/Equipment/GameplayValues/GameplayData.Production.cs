namespace Tidemark.Game;

// The room in mines and factories.
public sealed partial class GameplayData
{
    private Dictionary<ResourceType, BaseValueContainer>? _capacities;

    // The settings are there only when the game runs.
    private Dictionary<ResourceType, BaseValueContainer> Capacities => _capacities ??= GameSettings.Instance.Goods
        .Where(goods => goods.Capacity != UpgradeType.None)
        .ToDictionary(goods => goods.Type, goods => goods.CapacityBonus == StatType.None
            ? (BaseValueContainer)new UpgradeValueContainer(goods.Capacity)
            : new BoostAndUpgradeValueContainer(goods.Capacity, goods.CapacityBonus));

    /// <summary>The room in the mine or factory of the goods; none for those that no upgrade speaks of.</summary>
    public BaseValueContainer? GetCapacity(ResourceType product) => Capacities.GetValueOrDefault(product);
}
