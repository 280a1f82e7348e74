namespace Tidemark.Game;

/// <summary>Asks for goods in the bag, and leads from one place where they grow to the next.</summary>
public class CollectResourceMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private ResourceType _resourceType;
    [Authored] private bool _includeNonReadyEmitters;       // the first way may lead to one that grows yet

    private ResourceStorageContainer? _bag;
    private int _total;
    private BaseResourceEmitter? _selectedEmitter;
    private EnemyResourceEmitter? _selectedEnemyEmitter;
    private GameSaveData? _save;

    public ResourceType ResourceType { get => _resourceType; set => _resourceType = value; }

    /// <summary>The text key of a mission that asks for the goods; empty for some, none for those that no mission asks for.</summary>
    public static string? GetLocalizationKey(ResourceType type) => type switch
    {
        ResourceType.Wood => "collect_wood_key",
        ResourceType.Stone => "collect_stones_key",
        ResourceType.IronOre => "collect_ironstones_key",
        ResourceType.Vegetable => "collect_pumpkins_key",
        ResourceType.Fruit => "collect_apples_key",
        ResourceType.Fish => "collect_fish_key",
        ResourceType.Gold => "collect_gold_key",
        ResourceType.Diamond => "collect_diamonds_key",
        ResourceType.Shell or ResourceType.ShellConch or ResourceType.ShellCoral or ResourceType.ShellStar => "collect_shells_key",
        ResourceType.WoodenPlank => "collect_wooden_plank_key",
        ResourceType.StoneBrick => "collect_stone_brick_key",
        ResourceType.IronBrick => "collect_iron_brick_key",
        ResourceType.Carrot => "collect_carrot_key",
        ResourceType.Tomato => "collect_tomato_key",
        ResourceType.Turnip => "collect_turnip_key",
        ResourceType.Banana => "collect_banana_key",
        ResourceType.Cherry => "collect_cherry_key",
        ResourceType.Orange => "collect_orange_key",
        ResourceType.Watermelon => "collect_watermelon_key",
        ResourceType.Cabbage => "collect_cabbage_key",
        ResourceType.Cactus => "collect_cactus_key",
        ResourceType.Deadtree => "collect_deadtree_key",
        ResourceType.Sakura => "collect_sakura_key",
        ResourceType.WinterTree => "collect_winter_tree_key",
        ResourceType.Bamboo => "collect_bamboo_key",
        ResourceType.SakuraPlank => "collect_sakura_plank_key",
        ResourceType.DeadPlank => "collect_dead_tree_plank",
        ResourceType.Cone => "collect_cone_key",
        ResourceType.BambooTissue => "collect_bamboo_tissue_key",
        ResourceType.CactusPotion => "collect_cactus_potion_key",
        ResourceType.Bread => "collect_bread_key",
        ResourceType.FishSoup => "collect_fish_soup_key",
        ResourceType.Grain => "collect_grain_key",
        ResourceType.Wool => "collect_wool_key",
        ResourceType.Egg => "collect_eggs_key",
        ResourceType.Lotus => "collect_lotus_key",
        ResourceType.Scroll => "collect_scrolls_key",
        ResourceType.Fish2 or ResourceType.Fish3 or ResourceType.GoldBar or ResourceType.Sheep or ResourceType.Chicken or ResourceType.Meat
            or ResourceType.BasketChicken or ResourceType.Burger or ResourceType.ChickenThigh or ResourceType.Crab or ResourceType.Octopus
            or ResourceType.Salmon or ResourceType.Shrims or ResourceType.Squid or ResourceType.Tuna or ResourceType.Map
            or ResourceType.Sapphire or ResourceType.Emerald or ResourceType.Ruby or ResourceType.Crystal => "",
        _ => null,
    };

    public override Transform? GetCameraFocus(Transform? defaultTarget)
    {
        var given = defaultTarget?.GetComponent<BaseResourceEmitter>();
        if (defaultTarget is not null && given is null)
            return defaultTarget;
        if (_resourceType == ResourceType.Scroll)
            return HideScroll() ?? defaultTarget;

        var emitter = IsWorthAWalk(given) ? given : Nearest.ResourceEmitter(_resourceType, _includeNonReadyEmitters);
        _includeNonReadyEmitters = false;
        if (emitter is null)
            return Nearest.Factory(_resourceType)?.CameraTarget ?? defaultTarget;
        Forget();
        if (FindMissingTool(emitter.UpgradeType) is { } tool)
        {
            _save = Save;
            _save.UpgradeUnlocked += OnUpgradeUnlocked;
            return tool.Transform;
        }
        _selectedEmitter = emitter;
        emitter.Collected += OnEmitterCollected;
        return emitter.CameraTarget;
    }

    protected override void OnInitialize()
    {
        _bag = Save.Backpack;
        _total = _bag.GetResource(_resourceType);
        Count(isGain: true);
        if (!WasPerformed)
            _bag.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDeInitialize()
    {
        Forget();
        HideHintArrow();
        _bag?.ResourceUpdated -= OnResourceUpdated;
        _bag = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type == _resourceType)
            Count(isGain: !AnalyticsHelper.IgnorePlacements.Contains(placement));
    }

    /// <param name="isGain">False for what the player had before and only moved.</param>
    private void Count(bool isGain)
    {
        var (amount, before) = (_bag!.GetResource(_resourceType), _total);
        _total = amount;
        if (!isGain)
            return;
        if (!IgnorePreviousReachedTarget && CurrentValue == 0)
            CurrentValue = Math.Max(amount, before);
        else if (amount > before)
            CurrentValue += amount - before;
    }

    /// <summary>Puts a scroll into something that can be broken.</summary>
    private Transform? HideScroll()
    {
        if (!_selectedEnemyEmitter.IsAlive())
        {
            _selectedEnemyEmitter = Nearest.Of(World.FindAll<EnemyResourceEmitter>());
            _selectedEnemyEmitter?.Killed += OnScrollFound;
            _selectedEnemyEmitter?.DropScroll = true;
        }
        return _selectedEnemyEmitter is { SceneObject.IsActiveInHierarchy: true } ? _selectedEnemyEmitter.Transform : null;
    }

    private void OnScrollFound(EnemyResourceEmitter emitter)
    {
        Forget();
        HideHintArrow();
    }

    private bool IsWorthAWalk(BaseResourceEmitter? emitter) =>
        emitter is { SceneObject.IsActiveInHierarchy: true } && (emitter.Health > 0 || _includeNonReadyEmitters);

    /// <summary>The tool for the work, if the player has none and it lies somewhere.</summary>
    private ToolResource? FindMissingTool(UpgradeType type) =>
        type == UpgradeType.None || Save.GetLevel(type) > 0 ? null : Nearest.Of(World.FindAll<ToolResource>(), tool => tool.Type == type);

    private void Forget()
    {
        _save?.UpgradeUnlocked -= OnUpgradeUnlocked;
        _save = null;
        _selectedEnemyEmitter?.Killed -= OnScrollFound;
        _selectedEnemyEmitter = null;
        _selectedEmitter?.Collected -= OnEmitterCollected;
        _selectedEmitter = null;
    }

    private void OnUpgradeUnlocked(UpgradeType type) => UpdateHintArrow();

    // It is empty: on to the next one.
    private void OnEmitterCollected(BaseResourceEmitter emitter)
    {
        Forget();
        if (WasPerformed)
            HideHintArrow();
        else
            UpdateHintArrow();
    }
}
