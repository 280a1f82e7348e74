namespace Tidemark.Game;

/// <summary>One of several places of a kind in a zone, of which one is open at a time.</summary>
public abstract class ZoneElement<T> : ZoneMultyInstanceBehaviour<Zone, T> where T : ZoneElement<T>
{
    [Authored] private EntityId? _enityId;              // if null, found on this object
    [Authored] private bool _useFirst;

    private Zone? _type;
    private bool _firstEnableFinished;

    public string Id => (_enityId ??= GetComponent<EntityId>())?.Id ?? SceneObject.Name;
    public override Zone? Type => _type ??= GetComponentInParent<Zone>(includeInactive: true);
    public Zone? Zone => Type;

    /// <summary>Whether this place shall be open before all others of its zone, once.</summary>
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

    /// <summary>Notes in the save that nothing is left here, so that the zone opens another place after its time.</summary>
    protected void UseUp(IslandZoneUpdateContainer record)
    {
        if (Zone is { } zone)
            record.ClearActiveElement(zone.Id, Id);
    }

    protected virtual void OnEnableAgain() { }
}
