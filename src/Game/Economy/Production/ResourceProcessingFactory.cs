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

    /// <summary>Whether the player brings the source in his backpack. An animal he leads there.</summary>
    public bool TakesGoods => _fromStorage.GetComponent<ResourceReceiver>() is not null;

    public bool CanBeFilled => GetAvailablePlace() - (long)GetBufferResourcesCountToConvert() * ToCount >= ToCount;

    /// <summary>Where the player brings what he can spare, before he takes what is ready. Null if that is too little, or the factory has enough.</summary>
    /// <param name="count">How much of the product the player needs.</param>
    /// <param name="present">The place to which the player is on his way. If he has come there to bring the source, he also gives what his mission costs.</param>
    public Transform? FindSupply(int count, Transform? present)
    {
        var spare = GameSaveData.Current.Backpack.GetResource(_from) - (present == _fromStorage.Transform ? 0 : Needs.Of(_from).Kept);
        return spare >= FromCount && CountLacking(count) > 0 && TakesSource && CanBeFilled ? _fromStorage.Transform : null;
    }

    /// <summary>How much the player has to bring for the products that his mission lacks, and to have room for them in his backpack.</summary>
    public int CountWanted() => CountWanted(_from, Needs.Of(_to).Lacking);

    public override int CountWanted(ResourceType source, int products) => Math.Max(CountLacking(products), MustMakeRoom ? products : 0);

    /// <summary>How much of the source is missing for so many products, whatever the player carries.</summary>
    public int CountLacking(int products) => CountSources(products - _toStorage.GetResource(_to)) - GetResourceCount();

    /// <summary>How much of the source goes into so many products.</summary>
    public int CountSources(int products) => (products + ToCount - 1) / ToCount * FromCount;

    protected override string TargetStorageId => _toStorage.Id;
    protected override bool TakesSource => _fromStorage.GetAvailablePlace(_from) > 0;

    /// <summary>Whether the player has to bring some more first: with a full backpack he can take nothing.</summary>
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
