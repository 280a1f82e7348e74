namespace Tidemark.Game;

// The room in mines and factories.
public sealed partial class GameplayData
{
    public BaseValueContainer Sawmill { get; } = new BoostAndUpgradeValueContainer(UpgradeType.SawmillCapacity, StatType.SawmillBonus);
    public BaseValueContainer StoneMine { get; } = new BoostAndUpgradeValueContainer(UpgradeType.StoneMineCapacity, StatType.StoneMineBonus);
    public BaseValueContainer IronMine { get; } = new BoostAndUpgradeValueContainer(UpgradeType.IronMineCapacity, StatType.IronMineBonus);
    public BaseValueContainer FishingHut { get; } = new BoostAndUpgradeValueContainer(UpgradeType.FishingHutCapacity, StatType.FishingHutBonus);
    public BaseValueContainer WaterWell { get; } = new UpgradeValueContainer(UpgradeType.WaterWellCapacity);

    public BaseValueContainer WoodFactory { get; } = new UpgradeValueContainer(UpgradeType.WoodFactoryCapacity);
    public BaseValueContainer StoneFactory { get; } = new UpgradeValueContainer(UpgradeType.StoneFactoryCapacity);
    public BaseValueContainer IronFactory { get; } = new UpgradeValueContainer(UpgradeType.IronFactoryCapacity);
    public BaseValueContainer SakuraFactory { get; } = new UpgradeValueContainer(UpgradeType.SakuraFactoryCapacity);
    public BaseValueContainer DeadFactory { get; } = new UpgradeValueContainer(UpgradeType.DeadFactoryCapacity);
    public BaseValueContainer ConeFactory { get; } = new UpgradeValueContainer(UpgradeType.ConeFactoryCapacity);
    public BaseValueContainer BambooTissueFactory { get; } = new UpgradeValueContainer(UpgradeType.BambooTissueFactoryCapacity);
    public BaseValueContainer CactusPotionFactory { get; } = new UpgradeValueContainer(UpgradeType.CactusPotionFactoryCapacity);
    public BaseValueContainer TavernFactory { get; } = new UpgradeValueContainer(UpgradeType.FishSoupFactoryCapacity);
    public BaseValueContainer GoldFactory { get; } = new UpgradeValueContainer(UpgradeType.GoldFactoryCapacity);
    public BaseValueContainer BreadFactory { get; } = new UpgradeValueContainer(UpgradeType.BreadFactoryCapacity);
    public BaseValueContainer ShellFactory { get; } = new UpgradeValueContainer(UpgradeType.ShellFactoryCapacity);
    public BaseValueContainer MalachiteFactory { get; } = new UpgradeValueContainer(UpgradeType.MalachiteFactoryCapacity);
    public BaseValueContainer StalagmiteFactory { get; } = new UpgradeValueContainer(UpgradeType.StalagmiteFactoryCapacity);
    public BaseValueContainer MushroomFactory { get; } = new UpgradeValueContainer(UpgradeType.MushroomFactoryCapacity);
    public BaseValueContainer AlienFruitFactory { get; } = new UpgradeValueContainer(UpgradeType.AlienFruitFactoryCapacity);
    public BaseValueContainer PotionRedFactory { get; } = new UpgradeValueContainer(UpgradeType.PotionRedFactoryCapacity);
    public BaseValueContainer PotionBlueFactory { get; } = new UpgradeValueContainer(UpgradeType.PotionBlueFactoryCapacity);
    public BaseValueContainer BasketChickenFactory { get; } = new UpgradeValueContainer(UpgradeType.BasketChickenFactoryCapacity);
    public BaseValueContainer BurgerFactory { get; } = new UpgradeValueContainer(UpgradeType.BurgerFactoryCapacity);

    /// <summary>The room of a mine; none for goods that no upgrade of a mine speaks of.</summary>
    public BaseValueContainer? GetMineCapacity(ResourceType product) => product switch
    {
        ResourceType.Wood => Sawmill,
        ResourceType.Stone => StoneMine,
        ResourceType.IronOre => IronMine,
        ResourceType.Fish => FishingHut,
        ResourceType.Water => WaterWell,
        _ => null,
    };

    /// <summary>The room of a factory; none for goods that no upgrade of a factory speaks of.</summary>
    public BaseValueContainer? GetFactoryCapacity(ResourceType product) => product switch
    {
        ResourceType.WoodenPlank => WoodFactory,
        ResourceType.StoneBrick => StoneFactory,
        ResourceType.IronBrick => IronFactory,
        ResourceType.SakuraPlank => SakuraFactory,
        ResourceType.DeadPlank => DeadFactory,
        ResourceType.Cone => ConeFactory,
        ResourceType.BambooTissue => BambooTissueFactory,
        ResourceType.CactusPotion => CactusPotionFactory,
        ResourceType.Bread => BreadFactory,
        ResourceType.FishSoup => TavernFactory,
        ResourceType.GoldBar => GoldFactory,
        ResourceType.BasketChicken => BasketChickenFactory,
        ResourceType.Burger => BurgerFactory,
        ResourceType.Pearl => ShellFactory,
        ResourceType.MagicDust => StalagmiteFactory,
        ResourceType.MalachiteRod => MalachiteFactory,
        ResourceType.Poison => MushroomFactory,
        ResourceType.Syrup => AlienFruitFactory,
        ResourceType.PotionRed => PotionRedFactory,
        ResourceType.PotionBlue => PotionBlueFactory,
        _ => null,
    };

    private IEnumerable<BaseValueContainer> GetCapacities() => [
        Sawmill, StoneMine, IronMine, FishingHut, WaterWell,
        WoodFactory, StoneFactory, IronFactory, SakuraFactory, DeadFactory, ConeFactory, BambooTissueFactory, CactusPotionFactory,
        TavernFactory, GoldFactory, BreadFactory, ShellFactory, MalachiteFactory, StalagmiteFactory, MushroomFactory, AlienFruitFactory,
        PotionRedFactory, PotionBlueFactory, BasketChickenFactory, BurgerFactory];
}
