namespace Tidemark.Game;

// What workers bring home.
public sealed partial class AIResourceCollector
{
    /// <summary>What a worker with this job gathers while the player is away. None for nothing, and for gems: a <see cref="ResourceMine"/> pays those out.</summary>
    public static ResourceType GetResourceTypeForCollector(AIResourceCollectorType type) => type switch
    {
        AIResourceCollectorType.WoodCollector or AIResourceCollectorType.DynamicWoodCollector => ResourceType.Wood,
        AIResourceCollectorType.StoneCollector or AIResourceCollectorType.DynamicStoneCollector => ResourceType.Stone,
        AIResourceCollectorType.IronOreCollector or AIResourceCollectorType.DynamicIronOreCollector => ResourceType.IronOre,
        AIResourceCollectorType.WinterWoodCollector => ResourceType.WinterTree,
        AIResourceCollectorType.CactusCollector => ResourceType.Cactus,
        AIResourceCollectorType.DeadWoodCollector => ResourceType.Deadtree,
        AIResourceCollectorType.ApplesCollector => ResourceType.Fruit,
        AIResourceCollectorType.VegetableCollector => ResourceType.Vegetable,
        AIResourceCollectorType.CabbageCollector => ResourceType.Cabbage,
        AIResourceCollectorType.CarrotCollector => ResourceType.Carrot,
        AIResourceCollectorType.TomatoCollector => ResourceType.Tomato,
        AIResourceCollectorType.TurnipCollector => ResourceType.Turnip,
        AIResourceCollectorType.WatermelonCollector => ResourceType.Watermelon,
        AIResourceCollectorType.BananaCollector => ResourceType.Banana,
        AIResourceCollectorType.CherryCollector => ResourceType.Cherry,
        AIResourceCollectorType.OrangeCollector => ResourceType.Orange,
        AIResourceCollectorType.StalagmiteCollector => ResourceType.Stalagmite,
        AIResourceCollectorType.MalachiteCollector => ResourceType.Malachite,
        AIResourceCollectorType.AlienFruitCollector => ResourceType.AlienFruit,
        AIResourceCollectorType.MushroomCollector => ResourceType.Mushroom,
        _ => ResourceType.None,
    };

    /// <summary>What a worker with this job gathers while the player watches him.</summary>
    public static ResourceType GetResourceType(AIResourceCollectorType type) => AIResourceCollectorFactory.Instance.GetJob(type).ResourceType;
}
