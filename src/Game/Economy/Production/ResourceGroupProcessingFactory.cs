namespace Tidemark.Game;

/// <summary>Makes goods out of several others, of which a batch takes the same amount each.</summary>
public sealed class ResourceGroupProcessingFactory : BaseResourceProcessingFactory
{
    [Authored] private List<ResourceProcessinContainer> _from = [];
    [Authored] private ResourceProcessinContainer _to = new();
    [Authored] private ResourceStorage _bufferStorage = null!;

    public override IReadOnlyList<ResourceType> SourceResourceTypes => field ??= _from.ConvertAll(input => input.ResourceType);
    public override ResourceType TargetResourceType => _to.ResourceType;
    public override bool IsIdle => GetResourceCount() + _to.Storage.GetResource(_to.ResourceType) == 0;

    public override ResourceType WantedSource => FindWantedInput()?.ResourceType ?? ResourceType.None;
    public override Transform WorkPlace => (FindWantedInput() ?? FindRoomMaker() ?? _to).Storage.Transform;

    protected override string TargetStorageId => _to.Storage.Id;

    public override int GetAvailablePlace() => _to.Storage.GetAvailablePlace(_to.ResourceType);
    protected override int GetBufferResourcesCountToConvert() => _bufferStorage.GetResourcesTotal();

    public override int CountWanted(ResourceType source, int products)
    {
        var wanted = (products - _to.Storage.GetResource(_to.ResourceType) + ToCount - 1) / ToCount * FromCount - _bufferStorage.GetResource(source);
        foreach (var input in _from)
            wanted -= input.ResourceType == source ? input.Storage.GetResource(source) : 0;
        return wanted;
    }

    private ResourceProcessinContainer? FindWantedInput() => IsSupplied || _to.Storage.GetResource(_to.ResourceType) > 0 ? null
        : _from.Find(input => input.Storage.GetResource(input.ResourceType) < FromCount);

    /// <summary>Where the player can make room: with a full backpack he can take nothing, but bring some more.</summary>
    private ResourceProcessinContainer? FindRoomMaker() => BagRoom.Count(_to.ResourceType) > 0 ? null
        : _from.Find(static input => input.Storage.GetAvailablePlace(input.ResourceType) > 0 && GameSaveData.Current.Backpack.GetResource(input.ResourceType) > 0);

    protected override int GetResourcesCountToConvert()
    {
        var least = int.MaxValue;
        foreach (var input in _from)
            least = Math.Min(least, input.Storage.GetResource(input.ResourceType));
        return least;
    }

    protected override void SetLimits(int limit)
    {
        foreach (var input in _from)
            input.Storage.SetResourceLimit(limit);
        _to.Storage.SetResourceLimit(limit);
    }

    protected override void MoveResourcesFromBuffer()
    {
        if (_from.Count == 0 || _bufferStorage.GetResource(_from[0].ResourceType) is not (var count and > 0))
            return;
        foreach (var input in _from)
        {
            _bufferStorage.RemoveResource(input.ResourceType, count);
            input.Storage.AddResource(input.ResourceType, count, force: true);
        }
    }

    protected override void MoveResourcesToBuffer()
    {
        foreach (var input in _from)
        {
            input.Storage.RemoveResource(input.ResourceType, FromCount);
            _bufferStorage.AddResource(input.ResourceType, FromCount);
        }
    }

    protected override void MoveResourcesFromBuffeToOut()
    {
        foreach (var input in _from)
            _bufferStorage.RemoveResource(input.ResourceType, FromCount);
        _to.Storage.AddResource(_to.ResourceType, ToCount, force: true);
    }

    protected override void MoveResourcesFromInToOut(int count)
    {
        foreach (var input in _from)
            input.Storage.RemoveResource(input.ResourceType, count);
        _to.Storage.AddResource(_to.ResourceType, count / FromCount * ToCount);
    }
}
