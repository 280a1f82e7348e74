namespace Tidemark.Game;

/// <summary>
/// Keeps one place of a kind, such as a hole to dig, open in each zone, and opens another some time after it was used up. The save knows the
/// open places, so that leaving the island changes nothing.
/// </summary>
public abstract class IslandDropManager<T> : Singleton<IslandDropManager<T>> where T : ZoneElement<T>
{
    private Routine? _followUp;
    private Routine? _opening;

    /// <summary>Whether all places stay as they are.</summary>
    public virtual bool Locked { get; set; }

    /// <summary>Whether the level has begun, so that places which appear from now on belong to new land.</summary>
    protected bool HasStarted { get; private set; }

    private static List<Zone> Zones => Location.Instance?.Zones ?? [];

    /// <param name="newZoneUnlock">Whether places were just switched on, such as those on new land. A zone that never had an open place then gets one at once.</param>
    public virtual void UpdateElements(bool newZoneUnlock)
    {
        if (Locked)
            return;
        var record = GetZoneUpdateContainer();
        var period = GetRespawnTime();
        var isChoosing = newZoneUnlock || record.IsReadyToUpdate(period);
        foreach (var zone in Zones)
        {
            // A zone whose place was used up waits for the next period.
            if (newZoneUnlock && record.HasClearedElement(zone.Id))
                continue;
            var elements = ZoneMultyInstanceBehaviour<Zone, T>.GetInstances(zone);
            var activeId = record.GetActiveElement(zone.Id);
            for (var i = 0; i < elements.Count; i++)
                elements[i].Active = elements[i].Id == activeId;
            if (isChoosing && string.IsNullOrEmpty(activeId) && elements.Count > 0)
                Open(Choose(elements, record), zone, record);
        }
        if (isChoosing)
            record.UpdateTime();

        StopRoutine(_followUp);
        _followUp = StartRoutine(FollowUp(record.TimeToUpdate(period)));
    }

    /// <summary>To be called when a place appears for the first time. If it rose with new land and its zone never had an open place, one opens at once.</summary>
    public void OnElementAppeared()
    {
        if (HasStarted && _opening is not { IsRunning: true })
            _opening = StartRoutine(OpenNewZones());
    }

    /// <summary>Opens the next places at once, for a mission that finds all of them used up.</summary>
    public void Renew()
    {
        GetZoneUpdateContainer().ClearTime();
        UpdateElements(false);
    }

    protected abstract IslandZoneUpdateContainer GetZoneUpdateContainer();

    /// <summary>Seconds from one choice of places to the next. Then each zone without an open place gets one.</summary>
    protected abstract float GetRespawnTime();

    protected override void OnStarted()
    {
        HasStarted = true;
        if (Zones.Count > 0)
            UpdateElements(false);
    }

    private static T Choose(IReadOnlyList<T> elements, IslandZoneUpdateContainer record)
    {
        foreach (var element in elements)
        {
            if (!element.UseFirst || record.WasUsedAsFirst(element.Id))
                continue;
            record.UseAsFirst(element.Id);
            return element;
        }
        return elements[World.Current.Random.Range(0, elements.Count)];
    }

    private static void Open(T element, Zone zone, IslandZoneUpdateContainer record)
    {
        element.Active = true;
        record.SetActiveElement(zone.Id, element.Id);
    }

    // All places of the land are there in the next tick.
    private IEnumerator<Wait> OpenNewZones()
    {
        yield return Wait.Frame;
        UpdateElements(true);
    }

    private IEnumerator<Wait> FollowUp(float seconds)
    {
        yield return Wait.UnscaledSeconds(seconds);
        UpdateElements(false);
    }
}
