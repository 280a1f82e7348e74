namespace Tidemark.Game;

/// <summary>Keeps one place open in each zone of the island, for example a hole to dig. Once the player has used it up, it or another one opens after a while.</summary>
public abstract class IslandDropManager<T> : Singleton<IslandDropManager<T>> where T : ZoneElement<T>
{
    private Routine? _followUp;
    private Routine? _opening;

    /// <summary>Whether no new places open.</summary>
    public virtual bool Locked { get; set; }

    protected bool HasStarted { get; private set; }

    private static List<Zone> Zones => Location.Instance?.Zones ?? [];

    /// <param name="newZoneUnlock">Whether places have just appeared, for example on new land. A zone that has had no open place yet then gets one at once.</param>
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

    /// <summary>Called when a place appears for the first time.</summary>
    public void OnElementAppeared()
    {
        if (HasStarted && _opening is not { IsRunning: true })
            _opening = StartRoutine(OpenNewZones());
    }

    /// <summary>Opens new places at once, for a mission that finds none.</summary>
    public void Renew()
    {
        GetZoneUpdateContainer().ClearTime();
        UpdateElements(false);
    }

    protected abstract IslandZoneUpdateContainer GetZoneUpdateContainer();

    /// <summary>Seconds between two times at which new places open.</summary>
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

    // In this tick more places of the same land may still appear.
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
