using System.Numerics;

namespace Tidemark.Game;

/// <summary>Takes goods from whoever stands there. What the road asks for it leaves to the player, unless he stays or was led here.</summary>
public class ResourceReceiver : ResourceExchangeTrigger
{
    private const float GoalReach = 2;                      // metres

    private ResourceProcessingFactory? Mill => field ??= GetComponentInParent<ResourceProcessingFactory>();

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
            TellWhatIsKept(collector, kept);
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

    private int CountSpare(ResourceCollector collector, ResourceType type)
    {
        if (!collector.IsPlayer)
            return int.MaxValue;
        var isLedHere = World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, Transform.Position) < GoalReach;
        // Who waits here for what his task lacks does not mean the rest, and who only runs across it keeps what the task itself costs.
        if (Mill is { } mill && MissionsManager.CountMissing(mill.TargetResourceType) > 0)
        {
            var held = collector.ResourceStorage.GetResource(type);
            // The bridge comes first, so he has to wait longer here until he means that.
            var isMeant = isLedHere || (MissionsManager.CountForBridge(type) > 0 ? collector.CountSpare(type, held) > 0 : collector.StandingOnPlace);
            return Math.Max(held - MissionsManager.GetReserve(type), isMeant ? mill.CountWanted() : 0);
        }
        var spare = isLedHere ? int.MaxValue : collector.CountSpare(type, MissionsManager.IsPaidWith(type) ? MissionsManager.GetReserve(type) : 0);
        return Math.Min(spare, collector.ResourceStorage.GetResource(type) - MissionsManager.CountUnannounced(type));
    }
}
