using System.Numerics;

namespace Tidemark.Game;

/// <summary>Takes goods from whoever stands there.</summary>
public class ResourceReceiver : ResourceExchangeTrigger
{
    private const float GoalReach = 2;                      // metres

    public bool TryReceive(ResourceCollector collector, List<ResourceType> types, int count)
    {
        var moved = 0;
        foreach (var type in types)
            moved += Move(type, count, collector.ResourceStorage, ResourceStorage, collector, this);
        return moved > 0;
    }

    protected override ResourceStorage GetSource(ResourceCollector collector) => collector.ResourceStorage;

    protected override bool TryMove(ResourceCollector collector, List<ResourceType> types, int count) => !IsPassedOver(collector, types) && TryReceive(collector, types, count);

    // Some rocks stand so near that he breaks them from here.
    private bool IsPassedOver(ResourceCollector collector, List<ResourceType> types) =>
        collector.IsGathering && collector.Struck is { ResourceEmitterSettings.ResourceType: var gathered } && types.Contains(gathered) && !(World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, Transform.Position) < GoalReach);
}
