namespace Tidemark.Game;

/// <summary>A factory with several lanes, such as the nests of hens. Each lane makes one product at a time.</summary>
public sealed class PipelineProcessingFactory : BaseProcessingFactory, IFillable
{
    [Authored] private ResourceType _from;
    [Authored] private ResourceType _to;
    [Authored] private List<PipelineProcessingFactoryPack> _packs = [];

    private readonly Dictionary<PipelineProcessingFactoryPack, Routine> _routines = [];
    private float _interval;                        // seconds in which a lane makes one product

    public override IReadOnlyList<ResourceType> SourceResourceTypes => field ??= [_from];
    public override ResourceType TargetResourceType => _to;
    public override bool IsIdle => _packs.TrueForAll(static pack => pack.IsEmpty);
    public override Transform ProductPlace => (_packs.Find(static pack => pack.To.GetResourcesTotal() > 0) ?? _packs.Find(static pack => !pack.IsEmpty))?.To.Transform ?? CameraTarget;
    public bool CanBeFilled => GetAvailablePlace() > 0;

    public int GetAvailablePlace() => _packs.Count(static pack => pack.IsEmpty);

    /// <summary>How many products are being made or wait to be taken.</summary>
    public int CountAtWork() => _packs.Count - GetAvailablePlace();

    public override int GetResourceCount() => _packs.Sum(pack => pack.From.GetResourcesTotal());

    /// <summary>Does nothing, as the clock of each lane goes on while the player is away.</summary>
    public override void ProcessOfflineResources(bool useFinishEvent) { }

    /// <summary>Puts one animal into an empty lane. If all lanes are in use, nothing happens.</summary>
    public void AddAnimal()
    {
        if (_packs.FindAll(pack => pack.IsEmpty).RandomOrDefault() is not { } pack)
            return;
        pack.From.AddResource(_from, 1);
        pack.Clock.UpdateLastIterationTime(0);
        _routines[pack] = StartRoutine(ProcessRoutine(pack));
    }

    protected override void OnEnabled()
    {
        _interval = GetInterval(_to, out _);
        foreach (var pack in _packs)
            pack.Initialize();
        Restart();
    }

    protected override void OnDisabled()
    {
        foreach (var pack in _packs)
            pack.Deinitialize();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused && IsActiveAndEnabled)
            Restart();
    }

    private void Restart()
    {
        foreach (var pack in _packs)
        {
            if (_routines.Remove(pack, out var routine))
                StopRoutine(routine);
            if (pack.From.GetResourcesTotal() > 0)
                _routines[pack] = StartRoutine(ProcessRoutine(pack));
        }
    }

    private IEnumerator<Wait> ProcessRoutine(PipelineProcessingFactoryPack pack)
    {
        pack.ShowProgress(true);
        InvokeStartProcess();
        while (pack.Clock.Timer < _interval)
        {
            pack.UpdateProgress(pack.Clock.Timer / _interval, false);
            yield return Wait.Frame;
        }
        pack.Clock.UpdateLastIterationTime(0);
        pack.From.RemoveResource(_from, 1);
        pack.To.AddResource(_to, 1);
        InvokeFinishedProcess();
        pack.ShowProgress(false);
    }
}
