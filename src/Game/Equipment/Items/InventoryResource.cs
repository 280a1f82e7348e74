using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece of equipment on the ground. Chance decides how good it is when the hero takes it.</summary>
public sealed class InventoryResource : BaseResource<string>
{
    private const int LevelRates = 10;

    [Authored] private Vfx? _vfxGlow;

    public static InventoryResource Create(string id, Vector3 position, string placement, ResourceBehaviourType additional = ResourceBehaviourType.Default)
    {
        if (additional.HasFlag(ResourceBehaviourType.Owed))
            return Create(GameSaveData.Current.Owe(new Debt { Item = id, From = placement }), position);
        var resource = InventoryResourceFactory.Instance.Create(id);
        resource.Initialize(position, additional | ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontWaste, placement);
        return resource;
    }

    /// <summary>Lays out a piece that belongs to the player already, though the hero has yet to pick it up.</summary>
    internal static InventoryResource Create(Debt debt, Vector3 position)
    {
        var resource = InventoryResourceFactory.Instance.Create(debt.Item);
        resource.Initialize(position, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontWaste, debt.From);
        resource.StandFor(debt);
        resource.FollowHero();
        return resource;
    }

    /// <summary>Gives the player the piece at once. What flies to the hero is only for the eye.</summary>
    public override void Collect(Transform target)
    {
        // A piece that the hero does not hold up is easily missed, so its picture shows beside him.
        if (FindCollectAction() is null)
            target.GetComponent<ResourceCollector>()?.ShowTaken(GameSettings.Instance.GetInventoryItemSprite(Type), 1);
        base.Collect(target);
        _vfxGlow?.Stop();
        GameSaveData.Current.TrackEquipmentDrop();
        GameSaveData.Current.CollectItem(new EquipmentItem(Type, RollRarity(), RollLevel()), Placement);
    }

    /// <summary>The hero holds up a piece only if the player has none of its kind, and not in danger.</summary>
    protected override BaseResourceCollectAction? FindCollectAction() =>
        GameSaveData.Current.ContainsInventoryItem(Type) || !Eye.IsFree(MomentRank.Find, Attention.Danger) ? null : base.FindCollectAction();

    protected override void OnCollected(Transform target) => CustomVfx.Create(CustomVfxType.FxStars, target.Position);

    /// <summary>Now and then the piece is as rare as the last one of its kind that the player made by merging.</summary>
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

    // Level 0 counts as level 1, so level 1 comes more often than its drop rate says.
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
