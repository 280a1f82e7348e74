namespace Tidemark.Game;

// How much each building can hold.
public sealed partial class GameplayData
{
    public BaseValueContainer? Sawmill => GetCapacity(ResourceType.Wood);
    public BaseValueContainer? StoneMine => GetCapacity(ResourceType.Stone);
    public BaseValueContainer? IronMine => GetCapacity(ResourceType.IronOre);
    public BaseValueContainer? FishingHut => GetCapacity(ResourceType.Fish);
    public BaseValueContainer? WaterWell => GetCapacity(ResourceType.Water);

    public BaseValueContainer? WoodFactory => GetCapacity(ResourceType.WoodenPlank);
    public BaseValueContainer? StoneFactory => GetCapacity(ResourceType.StoneBrick);
    public BaseValueContainer? IronFactory => GetCapacity(ResourceType.IronBrick);
    public BaseValueContainer? SakuraFactory => GetCapacity(ResourceType.SakuraPlank);
    public BaseValueContainer? DeadFactory => GetCapacity(ResourceType.DeadPlank);
    public BaseValueContainer? ConeFactory => GetCapacity(ResourceType.Cone);
    public BaseValueContainer? BambooTissueFactory => GetCapacity(ResourceType.BambooTissue);
    public BaseValueContainer? CactusPotionFactory => GetCapacity(ResourceType.CactusPotion);
    public BaseValueContainer? TavernFactory => GetCapacity(ResourceType.FishSoup);
    public BaseValueContainer? GoldFactory => GetCapacity(ResourceType.GoldBar);
    public BaseValueContainer? BreadFactory => GetCapacity(ResourceType.Bread);
    public BaseValueContainer? ShellFactory => GetCapacity(ResourceType.Pearl);
    public BaseValueContainer? MalachiteFactory => GetCapacity(ResourceType.MalachiteRod);
    public BaseValueContainer? StalagmiteFactory => GetCapacity(ResourceType.MagicDust);
    public BaseValueContainer? MushroomFactory => GetCapacity(ResourceType.Poison);
    public BaseValueContainer? AlienFruitFactory => GetCapacity(ResourceType.Syrup);
    public BaseValueContainer? PotionRedFactory => GetCapacity(ResourceType.PotionRed);
    public BaseValueContainer? PotionBlueFactory => GetCapacity(ResourceType.PotionBlue);
    public BaseValueContainer? BasketChickenFactory => GetCapacity(ResourceType.BasketChicken);
    public BaseValueContainer? BurgerFactory => GetCapacity(ResourceType.Burger);
}
