namespace Tidemark.Game;

/// <summary>Makes goods out of one other kind.</summary>
public sealed class ResourceProcessingFactory : BaseResourceProcessingFactory, IFillable
{
    [Authored] private ResourceType _from = ResourceType.Wood;
    [Authored] private ResourceStorage _fromStorage = null!;
    [Authored] private ResourceType _to = ResourceType.WoodenPlank;
    [Authored] private ResourceStorage _toStorage = null!;
    [Authored] private ResourceStorage _bufferStorage = null!;

    public override IReadOnlyList<ResourceType> SourceResourceTypes => field ??= [_from];
    public override ResourceType TargetResourceType => _to;
    public override bool IsIdle => GetResourceCount() + _toStorage.GetResource(_to) == 0;
    public override ResourceType WantedSource => IsSupplied || _toStorage.GetResource(_to) > 0 ? ResourceType.None : _from;
    public override Transform WorkPlace => (WantedSource == ResourceType.None && !MustMakeRoom ? _toStorage : _fromStorage).Transform;

    /// <summary>The player brings it in his backpack. An animal he leads there.</summary>
    public bool TakesGoods => _fromStorage.GetComponent<ResourceReceiver>() is not null;

    public bool CanBeFilled => GetAvailablePlace() - (long)GetBufferResourcesCountToConvert() * ToCount >= ToCount;

    /// <summary>Where he brings what he can spare before he takes what is ready, as long as it could not make enough for him.</summary>
    /// <param name="count">How much of its product he needs.</param>
    /// <param name="present">The place to which he is on his way. Who has come there to bring it also gives what his task costs.</param>
    public Transform? FindSupply(int count, Transform? present)
    {
        var spare = GameSaveData.Current.Backpack.GetResource(_from) - (present == _fromStorage.Transform ? 0 : Needs.Of(_from).Kept);
        return spare >= FromCount && CountLacking(count) > 0 && TakesSource && CanBeFilled ? _fromStorage.Transform : null;
    }

    /// <summary>How much he has to bring for what his task lacks of its product, also to have room for that.</summary>
    public int CountWanted() => CountWanted(_from, Needs.Of(_to).Lacking);

    public override int CountWanted(ResourceType source, int products) => Math.Max(CountLacking(products), MustMakeRoom ? products : 0);

    /// <summary>How much has to come for so many products on top of what it has, whatever the player carries.</summary>
    public int CountLacking(int products) => CountSources(products - _toStorage.GetResource(_to)) - GetResourceCount();

    /// <summary>How much goes into so many products.</summary>
    public int CountSources(int products) => (products + ToCount - 1) / ToCount * FromCount;

    protected override string TargetStorageId => _toStorage.Id;
    protected override bool TakesSource => _fromStorage.GetAvailablePlace(_from) > 0;

    /// <summary>With a full backpack the player can take nothing, but bring some more.</summary>
    private bool MustMakeRoom => TakesSource && IsSourceCarried && BagRoom.Count(_to) == 0;

    public override int GetAvailablePlace() => _toStorage.GetAvailablePlace(_to);
    protected override int GetResourcesCountToConvert() => _fromStorage.GetResource(_from);
    protected override int GetBufferResourcesCountToConvert() => _bufferStorage.GetResource(_from);

    protected override void SetLimits(int limit)
    {
        _fromStorage.SetResourceLimit(limit);
        _toStorage.SetResourceLimit(limit);
    }

    protected override void MoveResourcesFromBuffer()
    {
        if (GetBufferResourcesCountToConvert() is not (var count and > 0))
            return;
        _fromStorage.AddResource(_from, count, force: true);
        _bufferStorage.RemoveResource(_from, count);
    }

    protected override void MoveResourcesToBuffer()
    {
        _fromStorage.RemoveResource(_from, FromCount);
        _bufferStorage.AddResource(_from, FromCount);
    }

    protected override void MoveResourcesFromBuffeToOut()
    {
        _bufferStorage.RemoveResource(_from, FromCount);
        // There was room when the batch began; nothing of it is lost.
        _toStorage.AddResource(_to, ToCount, force: true);
    }

    protected override void MoveResourcesFromInToOut(int count)
    {
        _fromStorage.RemoveResource(_from, count);
        _toStorage.AddResource(_to, count / FromCount * ToCount);
    }
}
