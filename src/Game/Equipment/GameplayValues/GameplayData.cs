namespace Tidemark.Game;

/// <summary>The values of the hero and his buildings, with all bonuses.</summary>
public sealed partial class GameplayData : Singleton<GameplayData>
{
    public BaseValueContainer Health { get; } = new HealthValueContainer();
    public BaseValueContainer AttackPower { get; } = new AttackPowerValueContainer();
    public BaseValueContainer AttackCriticalChance { get; } = new BoostValueContainer(StatType.AttackCriticalChance, 0);
    public BaseValueContainer HealthRestore { get; } = new BoostValueContainer(StatType.HealthRestoreBonus, 0);

    // Tools: 0 while the hero lacks the tool.
    public BaseValueContainer Axe { get; } = new BoostAndUpgradeValueContainer(UpgradeType.Axe, StatType.ToolBonus);
    public BaseValueContainer Pickaxe { get; } = new BoostAndUpgradeValueContainer(UpgradeType.Pickaxe, StatType.ToolBonus);
    public BaseValueContainer NewAxe { get; } = new BoostAndUpgradeValueContainer(UpgradeType.NewAxe, StatType.ToolBonus);
    public BaseValueContainer NewPickaxe { get; } = new BoostAndUpgradeValueContainer(UpgradeType.NewPickaxe, StatType.ToolBonus);
    public BaseValueContainer Sickle { get; } = new BoostAndUpgradeValueContainer(UpgradeType.Sickle, StatType.ToolBonus);
    public BaseValueContainer Shovel { get; } = new BoostAndUpgradeValueContainer(UpgradeType.Shovel, StatType.ToolBonus);
    public BaseValueContainer FishingRod { get; } = new BoostAndUpgradeValueContainer(UpgradeType.FishingRod, StatType.ToolBonus);
    public BaseValueContainer HuntTool { get; } = new BoostAndUpgradeValueContainer(UpgradeType.HuntTool, StatType.ToolBonus);
    public BaseValueContainer SeedTool { get; } = new UpgradeValueContainer(UpgradeType.SeedTool);
    public BaseValueContainer SwimmingTool { get; } = new UpgradeValueContainer(UpgradeType.SwimmingTool);
    public BaseValueContainer Trident { get; } = new UpgradeValueContainer(UpgradeType.TridentTool);

    // Room for goods.
    public BaseValueContainer PlayerBag { get; } = new BoostAndUpgradeValueContainer(UpgradeType.PlayerBagCapacity, StatType.PlayerBagBonus);
    public BaseValueContainer PlayerContainer { get; } = new UpgradeValueContainer(UpgradeType.PlayerContainerCapacity);
    public BaseValueContainer PlayerStorage { get; } = new BoostAndUpgradeValueContainer(UpgradeType.PlayerStorageCapacity, StatType.PlayerStorageBonus);
    public BaseValueContainer UndergroundStorage { get; } = new BoostAndUpgradeValueContainer(UpgradeType.UndergroundStorageCapacity, StatType.PlayerStorageBonus);
    public BaseValueContainer WorkerBagCapacity { get; } = new BoostAndUpgradeValueContainer(UpgradeType.WorkerBagCapacity, StatType.WorkerBonus);

    // Vegetables and fish that the hero gets each hour.
    public BaseValueContainer Farmer { get; } = new BoostValueContainer(StatType.FarmerBonus, 0);
    public BaseValueContainer Fisher { get; } = new BoostValueContainer(StatType.FisherBonus, 0);

    // Factors; 1 without a boost.
    public BaseValueContainer Drop { get; } = new BoostValueContainer(StatType.DropChance, 1);
    public BaseValueContainer DiamondDropChance { get; } = new BoostValueContainer(StatType.DiamondDropChance, 1);
    public BaseValueContainer ArtifactDrop { get; } = new BoostValueContainer(StatType.ArtifactDropChance, 1);
    public BaseValueContainer Fruit { get; } = new BoostValueContainer(StatType.FruitBonus, 1);
    public BaseValueContainer Vegetable { get; } = new BoostValueContainer(StatType.VegetableBonus, 1);
    public BaseValueContainer TurrelAttack { get; } = new BoostValueContainer(StatType.TurrelAttackBonus, 1);     // the game has no turrets

    /// <summary>Called again when the settings have changed.</summary>
    public void Initialize()
    {
        var save = GameSaveData.Current;
        save.RecalculateProductBonus();
        save.RecalculateInventoryBonus();
        save.RecalculateStoreScreenRewardStep();
        foreach (var value in GetValues())
            value.Initialize();
    }

    private IEnumerable<BaseValueContainer> GetValues() => [
        Health, AttackPower, AttackCriticalChance, HealthRestore,
        Axe, Pickaxe, NewAxe, NewPickaxe, Sickle, Shovel, FishingRod, HuntTool, SeedTool, SwimmingTool, Trident,
        PlayerBag, PlayerContainer, PlayerStorage, UndergroundStorage, WorkerBagCapacity,
        Farmer, Fisher, Drop, DiamondDropChance, ArtifactDrop, Fruit, Vegetable, TurrelAttack,
        .. Capacities.Values];
}
