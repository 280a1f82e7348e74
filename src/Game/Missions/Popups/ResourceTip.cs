namespace Tidemark.Game;

/// <summary>Where goods come from, in words and as a place in this level.</summary>
internal readonly record struct ResourceTip(ResourceType Type)
{
    private const string ShipProduct = "Ship";
    private const string GateDown = "GateToUndergroundLevel";
    private const string GateUp = "GateToLevel";

    public string TextKey => Type switch
    {
        ResourceType.Fish or ResourceType.Fish2 or ResourceType.Fish3 => "fish_collect_tip_key",
        _ when IsSpecialFish => IsOnMainIsland ? "distant_island_collect_tip_key" : "special_fish_collect_tip_key",
        _ when FindSource(Type) is not null => "island_collect_tip_key",
        _ when IsUnderground => "underground_collect_tip_key",
        _ when Settings.LevelResources.Contains(Type) => "island_collect_tip_key",
        _ when IsDistant => "distant_island_collect_tip_key",
        _ => "",
    };

    /// <summary>The place in this level that leads to the goods.</summary>
    public Transform? Target => Type switch
    {
        ResourceType.Gold or ResourceType.Scroll => Nearest.OpenCave,
        ResourceType.Fish or ResourceType.Fish2 or ResourceType.Fish3 => IsOnMainIsland ? OpenWater : Portal,
        _ when FindSource(Type) is { } source => source,
        _ when IsOnMainIsland => IsDistant ? Ship : IsUnderground ? Portal : null,
        _ when IsBelow => Portal,
        _ when IsSpecialFish => null,
        _ => Ship,
    };

    /// <summary>The place on this island where the player can get the goods.</summary>
    public static Transform? FindSource(ResourceType type) =>
        Needs.Of(type).Kept - GameSaveData.Current.Backpack.GetResource(type) is var missing and > 0 && Nearest.Store(type, missing) is { } store ? store
        : Nearest.Goods(type) ?? (Mills.Find(type) is { TakesGoods: true } mill ? MillWork.FindPad(mill) : Nearest.Factory(type)?.ProductPlace);

    private static GameSettings Settings => GameSettings.Instance;
    private static bool IsOnMainIsland => Location.Instance?.LevelName == GameSaveData.LevelName;
    private static bool IsBelow => Location.Instance?.LevelName == GameSaveData.UndergroundLevelName;
    private static Transform? OpenWater => IslandMissionsSet.Instance?.FishingPlaces.FirstOrDefault(static place => place.EnableOnAwake)?.Transform;
    private static Transform? Ship => MissionCondition.GetCameraFocusByName(ShipProduct);

    private static Transform? Portal => IslandMissionsSet.Instance?.GetLink(IsBelow ? GateUp : IsOnMainIsland ? GateDown : null)?.CameraFocus;

    private bool IsDistant => Settings.DistantResources.Contains(Type);
    private bool IsUnderground => Settings.UndergroundLevelResources.Contains(Type);

    private bool IsSpecialFish => Type is ResourceType.Crab or ResourceType.Octopus or ResourceType.Salmon or ResourceType.Shrims or ResourceType.Squid
        or ResourceType.Tuna or ResourceType.FireFish or ResourceType.Herring;
}
