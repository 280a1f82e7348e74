namespace Tidemark.Game;

/// <summary>A place where a worker has something to do.</summary>
public interface IAICollectorTarget
{
    bool IsReady(ResourceType resourceType, ResourceCollector? resourceCollector);
}
