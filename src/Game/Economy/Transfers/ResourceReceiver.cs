using System.Numerics;

namespace Tidemark.Game;

/// <summary>A pad where the hero and the workers give goods to a mill or a store. The hero usually keeps what his mission needs.</summary>
public class ResourceReceiver : ResourceExchangeTrigger
{
    private const float GoalReach = 2;                      // metres around the pad; if the hint arrow points to a place within them, and not to a tree or rock, it leads the hero here

    private BaseResourceProcessingFactory? Mill => field ??= GetComponentInParent<BaseResourceProcessingFactory>();

    public bool TryReceive(ResourceCollector collector, List<ResourceType> types, int count)
    {
        var moved = 0;
        foreach (var type in types)
            moved += Move(type, Math.Min(count, CountSpare(collector, type)), collector.ResourceStorage, ResourceStorage, collector, this);
        return moved > 0;
    }

    protected override ResourceStorage GetSource(ResourceCollector collector) => collector.ResourceStorage;

    protected override int CountMovable(ResourceCollector collector, ResourceType type) =>
        Math.Min(Math.Min(collector.ResourceStorage.GetResource(type), CountSpare(collector, type)), ResourceStorage.GetAvailablePlace(type));

    protected override bool TryMove(ResourceCollector collector, List<ResourceType> types, int count)
    {
        var hasMoved = TryReceive(collector, types, count);
        if (!hasMoved && FindKept(collector, types) is { } kept)
            TellWhatIsKept(collector, kept, TakesKeptGoods(kept) ? Intent.Insisting : null);
        return hasMoved;
    }

    private ResourceType? FindKept(ResourceCollector collector, List<ResourceType> types)
    {
        for (var i = 0; collector.IsPlayer && i < types.Count; i++)
        {
            if (collector.ResourceStorage.GetResource(types[i]) > 0 && ResourceStorage.GetAvailablePlace(types[i]) > 0)
                return types[i];
        }
        return null;
    }

    /// <summary>Whether a hero who stands here for long also gives goods that his mission needs.</summary>
    private bool TakesKeptGoods(ResourceType type) =>
        Mill is not { } mill || Needs.Of(mill.TargetResourceType).Lacking is not (var products and > 0) || MillWork.CountWanted(mill, type, products) > 0;

    private int CountSpare(ResourceCollector collector, ResourceType type)
    {
        if (!collector.IsPlayer)
            return int.MaxValue;
        var (need, held) = (Needs.Of(type), collector.ResourceStorage.GetResource(type));
        var isLedHere = World.Find<HintArrow>() is { IsOverSource: false } arrow && Vector3.Distance(arrow.Goal, Transform.Position) < GoalReach;
        // If the mission needs what this mill makes, the hero also gives goods that he keeps for something else, but only as many as the mill needs for the mission.
        if (Mill is { } mill && Needs.Of(mill.TargetResourceType).Lacking is var products and > 0)
            return Math.Max(held - need.Kept, isLedHere || (need.ForBridge > 0 ? collector.InsistsOn(this) : collector.RestTime > Intent.Stopped) ? MillWork.CountWanted(mill, type, products) : 0);
        return Math.Min(isLedHere ? held : collector.CountSpare(type, need.Price > 0 && !collector.InsistsOn(this) ? need.Kept : 0), held - need.Unannounced);
    }
}
