namespace Tidemark.Game;

/// <summary>Makes goods out of several others. Each batch takes the same amount of all of them.</summary>
public sealed class ResourceGroupProcessingFactory : BaseResourceProcessingFactory
{
    [Authored] private List<ResourceProcessinContainer> _from = [];
    [Authored] private ResourceProcessinContainer _to = new();

    public override List<ResourceProcessinContainer> Inputs => _from;
    public override ResourceProcessinContainer Output => _to;
}
