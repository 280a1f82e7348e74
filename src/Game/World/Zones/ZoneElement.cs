namespace Tidemark.Game;

/// <summary>A place in a zone where, for example, a hole to dig can open. The zone has several such places, but only one of them is open at a time.</summary>
public abstract class ZoneElement<T> : ZoneMultyInstanceBehaviour<Zone, T> where T : ZoneElement<T>
{
    [Authored] private EntityId? _enityId;              // if null, found on this object
    [Authored] private bool _useFirst;

    private Zone? _type;
    private bool _firstEnableFinished;

    public string Id => (_enityId ??= GetComponent<EntityId>())?.Id ?? SceneObject.Name;
    public override Zone? Type => _type ??= GetComponentInParent<Zone>(includeInactive: true);
    public Zone? Zone => Type;

    /// <summary>Whether this is the first place that the zone opens. After that, the places are chosen at random.</summary>
    public bool UseFirst => _useFirst;

    /// <summary>Whether this place is the open one of its zone.</summary>
    public abstract bool Active { get; set; }

    protected override void OnEnabled()
    {
        if (_firstEnableFinished)
            OnEnableAgain();
        else
            IslandDropManager<T>.Instance?.OnElementAppeared();
        _firstEnableFinished = true;
        base.OnEnabled();
    }

    /// <summary>Call this when the place has given all it had. The zone opens the next place after a while.</summary>
    protected void UseUp(IslandZoneUpdateContainer record)
    {
        if (Zone is { } zone)
            record.ClearActiveElement(zone.Id, Id);
    }

    protected virtual void OnEnableAgain() { }
}
