namespace Tidemark.Game;

public sealed partial class LevelResourceCountersHandler
{
    /// <summary>What is not in here is never counted: money has its own place, and keepsakes have theirs.</summary>
    internal static ReadOnlySpan<ResourceType> DisplayOrder =>
    [
        ResourceType.Wood, ResourceType.WoodenPlank, ResourceType.Stone, ResourceType.StoneBrick, ResourceType.IronOre, ResourceType.IronBrick,
        ResourceType.Cactus, ResourceType.CactusPotion, ResourceType.Deadtree, ResourceType.DeadPlank, ResourceType.Sakura, ResourceType.SakuraPlank,
        ResourceType.WinterTree, ResourceType.Cone, ResourceType.Bamboo, ResourceType.BambooTissue,
        ResourceType.Vegetable, ResourceType.Fruit, ResourceType.Carrot, ResourceType.Tomato, ResourceType.Turnip, ResourceType.Banana,
        ResourceType.Cherry, ResourceType.Orange, ResourceType.Watermelon, ResourceType.Cabbage, ResourceType.Grain, ResourceType.Bread,
        ResourceType.Fish, ResourceType.Fish2, ResourceType.Fish3, ResourceType.FishSoup,
        ResourceType.Shell, ResourceType.ShellConch, ResourceType.ShellCoral, ResourceType.ShellStar,
        ResourceType.Sheep, ResourceType.Wool, ResourceType.Chicken, ResourceType.Egg, ResourceType.Map,
        ResourceType.Crystal, ResourceType.Ruby, ResourceType.Emerald, ResourceType.Sapphire,
        ResourceType.Lotus, ResourceType.Corn, ResourceType.Meat, ResourceType.Burger, ResourceType.ChickenThigh, ResourceType.BasketChicken,
        ResourceType.BlackChickenEgg, ResourceType.AlpacaWool, ResourceType.Water,
        ResourceType.Herring, ResourceType.FireFish, ResourceType.Salmon, ResourceType.Tuna, ResourceType.Shrims, ResourceType.Squid,
        ResourceType.Octopus, ResourceType.Crab, ResourceType.Oyster, ResourceType.Pearl, ResourceType.BlueCrab,
        ResourceType.AlienFruit, ResourceType.Malachite, ResourceType.Mushroom, ResourceType.Stalagmite,
        ResourceType.PortalStoneRed, ResourceType.PortalStoneGreen, ResourceType.PortalStoneBlue,
        ResourceType.MagicDust, ResourceType.MalachiteRod, ResourceType.Poison, ResourceType.Syrup, ResourceType.PotionRed, ResourceType.PotionBlue, ResourceType.GoldBar,
    ];
}
