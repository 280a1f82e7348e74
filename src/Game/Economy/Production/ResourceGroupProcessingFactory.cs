namespace Tidemark.Game;

/// <summary>Makes goods out of several others, of which a batch takes the same amount each.</summary>
public sealed class ResourceGroupProcessingFactory : BaseResourceProcessingFactory
{
    [Authored] private List<ResourceProcessinContainer> _from = [];
    [Authored] private ResourceProcessinContainer _to = new();

    public override List<ResourceProcessinContainer> Inputs => _from;
    public override ResourceProcessinContainer Output => _to;
}
