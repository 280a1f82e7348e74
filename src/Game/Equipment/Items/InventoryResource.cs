using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece of equipment on the ground. How good it is shows when the player takes it.</summary>
public sealed class InventoryResource : BaseResource<string>
{
    private const int LevelRates = 10;

    [Authored] private Vfx? _vfxGlow;

    public static InventoryResource Create(string id, Vector3 position, string placement, ResourceBehaviourType additional = ResourceBehaviourType.Default)
    {
        var resource = InventoryResourceFactory.Instance.Create(id);
        resource.Initialize(position, additional | ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontWaste, placement);
        if (additional.HasFlag(ResourceBehaviourType.Owed))
        {
            resource.StandFor(GameSaveData.Current.Owe(new Debt { Item = id, From = placement }));
            resource.FlyToHero();
        }
        return resource;
    }

    /// <summary>Lays out what is owed already.</summary>
    internal static void Create(Debt debt, Vector3 position)
    {
        var resource = InventoryResourceFactory.Instance.Create(debt.Item);
        resource.Initialize(position, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontWaste, debt.From);
        resource.StandFor(debt);
    }

    /// <summary>It is his at once; what flies there is for the eye.</summary>
    public override void Collect(Transform target)
    {
        // What is not held up is easily missed, above all by who wears the same.
        if (FindCollectAction() is null)
            target.GetComponent<ResourceCollector>()?.ShowTaken(GameSettings.Instance.GetInventoryItemSprite(Type), 1);
        base.Collect(target);
        _vfxGlow?.Stop();
        GameSaveData.Current.TrackEquipmentDrop();
        GameSaveData.Current.CollectItem(new EquipmentItem(Type, RollRarity(), RollLevel()), Placement);
    }

    /// <summary>Only the first of its kind is held up, and not in a fight.</summary>
    protected override BaseResourceCollectAction? FindCollectAction() =>
        GameSaveData.Current.ContainsInventoryItem(Type) || !Eye.IsFree(MomentRank.Find, Attention.Danger) ? null : base.FindCollectAction();

    protected override void OnCollected(Transform target) => CustomVfx.Create(CustomVfxType.FxStars, target.Position);

    /// <summary>What the player has merged so far comes back now and then.</summary>
    private ItemRarity RollRarity()
    {
        var settings = GameSettings.Instance;
        var last = GameSaveData.Current.GetItemUpgradeLastRarity(Type);
        if (last > ItemRarity.Common && World.Random.Value() <= settings.UpgradedInventoryResourceSpawnChance)
            return last;
        var (threshold, sum) = (World.Random.Range(0, settings.TotalDropRates), 0f);
        for (var rarity = ItemRarity.Common; rarity <= ItemRarity.Legendary; rarity++)
        {
            sum += settings.GetItemDropRate(rarity);
            if (threshold < sum)
                return rarity;
        }
        return last;
    }

    // A stored 0 counts as level 1, which is therefore twice as likely.
    private int RollLevel()
    {
        var settings = GameSettings.Instance;
        var (threshold, sum) = (World.Random.Range(0, settings.TotalLevelsDropRates), 0f);
        for (var level = 0; level < LevelRates; level++)
        {
            sum += settings.GetItemLevelsDropRate(level);
            if (threshold < sum)
                return level;
        }
        return 1;
    }
}
