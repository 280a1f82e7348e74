namespace Tidemark.Game;

// What sites and missions ask for, whether or not the player has it. The store makes its offers from that.
public sealed partial class IslandMissionsSet
{
    private const int MoneyForHomeXP = 100;

    /// <summary>How much of each kind of goods the wanted sites lack. If several lack the same goods, the site that lacks most counts.</summary>
    public Dictionary<ResourceType, int> CalculateProductResourceRequirements(Predicate<string> isWanted)
    {
        var needs = new Dictionary<ResourceType, int>();
        foreach (var site in _resourceReceivers)
        {
            if (!site.SceneObject.IsActiveInHierarchy || !isWanted(site.ProductId))
                continue;
            foreach (var part in site.ResourceSets)
                Raise(needs, part.Type, site.GetLeftAmount(part.Type));
        }
        return needs;
    }

    public Dictionary<ResourceType, int> CalculateMissionResourceRequirements()
    {
        var needs = new Dictionary<ResourceType, int>();
        var mission = GameSaveData.Current.CurrentTutorial;
        foreach (var part in CalculateMissionCost(LevelName, mission))
            Raise(needs, part.Type, part.Count);
        foreach (var part in CalculateNonStaticMissionCost(mission))
            Raise(needs, part.Type, part.Count);
        return needs;
    }

    /// <summary>The gems that a level stone or the present mission asks for.</summary>
    public Dictionary<ResourceType, int> CalculateGemRequirements()
    {
        var needs = new Dictionary<ResourceType, int>();
        var (save, settings) = (GameSaveData.Current, GameSettings.Instance);
        IEnumerable<GameSettings.ResourceSet> stone = save is { XPLocked: true, LockXPProduct: { } product } ? settings.GetProductPrice(product) : [];
        foreach (var part in stone.Concat(settings.GetMissionResourceRequirements(save.CurrentTutorial)))
        {
            if (part.Type is ResourceType.Sapphire or ResourceType.Emerald or ResourceType.Ruby or ResourceType.Crystal)
                Raise(needs, part.Type, part.Count);
        }
        return needs;
    }

    /// <summary>What a mission asks for, without the price of its site.</summary>
    public static List<GameSettings.ResourceSet> CalculateMissionCost(string level, string name)
    {
        // A mission that says in its id what it asks for has no file in the folder of its level, so it is found only while it is loaded.
        if ((MissionsManager.Instance?.GetMission(name) ?? MissionsManager.GetMissionAsset(level, name)) is not { } mission)
        {
            Log.Warning($"Can't find mission {level}:{name}");
            return [];
        }
        var settings = GameSettings.Instance;
        var cost = new List<GameSettings.ResourceSet>();
        switch (mission.Condition)
        {
            case SellResourceSetMissionCondition { ResourceTypes: [var first, ..] } sale:
                cost.Add(GameSettings.ResourceSet.Create(first, sale.TargetValue));
                break;
            case CollectResourceSetMissionCondition { ResourceTypes: [var first, ..] } set:
                cost.Add(GameSettings.ResourceSet.Create(first, set.TargetValue));
                break;
            case CollectResourceMissionCondition goods:
                cost.Add(GameSettings.ResourceSet.Create(goods.ResourceType, goods.TargetValue));
                break;
            case UpgradeHomeMissionCondition home:
                cost.Add(GameSettings.ResourceSet.Create(ResourceType.Money, settings.GetHomeXPForLevel(home.TargetValue) * MoneyForHomeXP));
                break;
        }
        cost.AddRange(settings.GetMissionResourceRequirements(name));
        return cost;
    }

    /// <summary>The price of the site that a loaded mission asks for.</summary>
    public List<GameSettings.ResourceSet> CalculateNonStaticMissionCost(string name) =>
        MissionsManager.Instance?.GetMission(name)?.Condition is PurchaseMissionCondition { ResourceReceiver: { } site } ? site.ResourceSets : [];

    private static void Raise(Dictionary<ResourceType, int> needs, ResourceType type, int count)
    {
        if (count > needs.GetValueOrDefault(type))
            needs[type] = count;
    }
}
