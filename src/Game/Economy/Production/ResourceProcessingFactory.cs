namespace Tidemark.Game;

/// <summary>Makes goods out of one other kind.</summary>
public sealed class ResourceProcessingFactory : BaseResourceProcessingFactory, IFillable
{
    [Authored] private ResourceType _from = ResourceType.Wood;
    [Authored] private ResourceStorage _fromStorage = null!;
    [Authored] private ResourceType _to = ResourceType.WoodenPlank;
    [Authored] private ResourceStorage _toStorage = null!;

    public override List<ResourceProcessinContainer> Inputs => field ??= [new() { ResourceType = _from, Storage = _fromStorage }];
    public override ResourceProcessinContainer Output => field ??= new() { ResourceType = _to, Storage = _toStorage };

    public bool CanBeFilled => GetAvailablePlace() - (long)GetBufferResourcesCountToConvert() * ToCount >= ToCount;
}
