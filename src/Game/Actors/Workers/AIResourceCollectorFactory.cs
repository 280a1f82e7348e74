namespace Tidemark.Game;

/// <summary>Hands out workers, each for one job.</summary>
public sealed class AIResourceCollectorFactory : TypedFactory<AIResourceCollectorFactory, AIResourceCollector, AIResourceCollectorType>
{
    [Authored] private AIResourceCollector _worker = null!;
    [Authored] private List<AIResourceCollectorJob> _jobs = [];

    public AIResourceCollectorJob GetJob(AIResourceCollectorType type) =>
        _jobs.Find(job => job.Type == type) ?? throw new InvalidOperationException($"Nobody knows how to work as {type}.");

    protected override AIResourceCollector? MakeTemplate(AIResourceCollectorType type)
    {
        var template = World.Instantiate(_worker, Shelf);
        template.Name = $"{type}";
        template.Learn(GetJob(type));
        return template;
    }
}
