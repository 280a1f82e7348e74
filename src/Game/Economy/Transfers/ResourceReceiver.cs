namespace Tidemark.Game;

/// <summary>Takes goods from whoever stands there.</summary>
public class ResourceReceiver : ResourceExchangeTrigger
{
    public bool TryReceive(ResourceCollector collector, List<ResourceType> types, int count)
    {
        var moved = 0;
        foreach (var type in types)
            moved += Move(type, count, collector.ResourceStorage, ResourceStorage, collector, this);
        return moved > 0;
    }

    protected override ResourceStorage GetSource(ResourceCollector collector) => collector.ResourceStorage;

    protected override bool TryMove(ResourceCollector collector, List<ResourceType> types, int count) => TryReceive(collector, types, count);
}
