using System.Numerics;

namespace Tidemark.Game;

/// <summary>An area in which goods move step by step between a storage and everyone who stands there.</summary>
public abstract class ResourceExchangeTrigger : MessageInfoHandler, IMat
{
    [Authored] private ResourceStorage? _resourceStorage;               // if null, found on this object
    [Authored] private List<ResourceType> _resourceTypes = [];          // the goods that move; if empty, everything that the giving storage has

    private readonly Dictionary<ResourceCollector, Routine> _routines = [];

    public ResourceStorage ResourceStorage => _resourceStorage ??= GetComponent<ResourceStorage>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no storage.");

    /// <summary>The way to the area; null if no goods would move there.</summary>
    public Vector3? FindWay(ResourceCollector visitor) =>
        IsValid(visitor) && GetTypes(visitor).Exists(type => CountMovable(visitor, type) > 0) ? Visit.GetWay(visitor, GetComponent<Collider>()!) : null;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var routine in _routines.Values)
            StopRoutine(routine);
        _routines.Clear();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_routines.TryGetValue(target, out var routine) && routine.IsRunning)
            return;
        OnStayBegun();
        _routines[target] = StartRoutine(ReceivingRoutine(target));
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        base.OnEndInteraction(target);
        if (!_routines.Remove(target, out var routine))
            return;
        StopRoutine(routine);
        OnStayEnded();
    }

    protected virtual void OnStayBegun() { }
    protected virtual void OnStayEnded() { }

    /// <summary>The storage that gives the goods.</summary>
    protected abstract ResourceStorage GetSource(ResourceCollector collector);

    /// <summary>How much of these goods would move if the collector stood there now.</summary>
    protected abstract int CountMovable(ResourceCollector collector, ResourceType type);

    /// <summary>Moves up to <paramref name="count"/> units of each type.</summary>
    protected abstract bool TryMove(ResourceCollector collector, List<ResourceType> types, int count);

    /// <summary>Moves goods of one kind, as far as there are any and there is room.</summary>
    /// <returns>How many units have moved.</returns>
    protected static int Move(ResourceType type, int most, ResourceStorage from, ResourceStorage to, IResourceHolder giver, IResourceHolder taker)
    {
        var amount = Math.Min(most, Math.Min(from.GetResource(type), taker is ResourceCollector hands ? hands.CountPlace(type) : to.GetAvailablePlace(type)));
        if (amount < 1)
            return 0;
        // Forced, as even an overfull backpack takes what the hero needs.
        var added = to.AddResource(type, amount, force: true);
        from.RemoveResource(type, added);
        ResourceView.Create(type, giver, taker);
        return added;
    }

    private List<ResourceType> GetTypes(ResourceCollector collector) => _resourceTypes.Count > 0 ? _resourceTypes : GetSource(collector).GetResourceTypes();

    private IEnumerator<Wait> ReceivingRoutine(ResourceCollector collector)
    {
        var (types, hasCome) = (GetTypes(collector), false);
        for (var pace = new TransferPace(); ;)
        {
            if (collector.IsPlayer)
                Doings.Current.NoteStore();
            // A hero who has stopped here once is served until he leaves the area.
            hasCome |= collector.HasComeTo(this);
            var hasMoved = hasCome && TryMove(collector, types, pace.Step);
            pace.Count(hasMoved);
            // A collector who waits before an empty store gets the first piece that comes.
            if (!hasMoved && _resourceTypes.Count == 0)
                types = GetSource(collector).GetResourceTypes();
            yield return Wait.Seconds(collector.ExchangeInterval);
        }
    }
}
