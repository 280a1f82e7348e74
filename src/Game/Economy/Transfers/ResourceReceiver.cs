using System.Numerics;

namespace Tidemark.Game;

/// <summary>Takes goods from whoever stands there. What the road asks for it leaves to the player, unless he stays or was led here.</summary>
public class ResourceReceiver : ResourceExchangeTrigger
{
    private const float GoalReach = 2;                      // metres
    private const float Patience = 3;                       // seconds that he stands here before he means also that

    public bool TryReceive(ResourceCollector collector, List<ResourceType> types, int count)
    {
        var moved = 0;
        foreach (var type in types)
            moved += Move(type, Math.Min(count, CountSpare(collector, type)), collector.ResourceStorage, ResourceStorage, collector, this);
        return moved > 0;
    }

    protected override ResourceStorage GetSource(ResourceCollector collector) => collector.ResourceStorage;

    protected override bool TryMove(ResourceCollector collector, List<ResourceType> types, int count) => TryReceive(collector, types, count);

    private int CountSpare(ResourceCollector collector, ResourceType type) =>
        !collector.IsPlayer || World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, Transform.Position) < GoalReach ? int.MaxValue : collector.CountSpare(type, Patience);
}
