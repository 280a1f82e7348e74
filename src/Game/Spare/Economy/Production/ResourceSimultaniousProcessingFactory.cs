namespace Tidemark.Game;

/// <summary>A factory that works on several pieces of goods at the same time.</summary>
public sealed class ResourceSimultaniousProcessingFactory : Component, IFillable
{
    private const int OutputLimit = 10;
    private const float PollTime = 0.1f;            // seconds

    [Authored] private ResourceType _from = ResourceType.Wood;
    [Authored] private ResourceStorage _fromStorage = null!;
    [Authored] private ResourceType _to = ResourceType.WoodenPlank;
    [Authored] private ResourceStorage _toStorage = null!;
    [Authored] private ResourceStorage _bufferStorage = null!;
    [Authored] private float _interval = 1;         // seconds for one piece
    [Authored] private int _limit;                  // pieces at the same time, at most

    public event Action? OnStartProcess;
    public event Action? OnProcessed;

    public bool CanBeFilled => GetAvailablePlace() > 0;

    public int GetAvailablePlace() => _bufferStorage.GetResourceLimit() - _bufferStorage.GetResourcesTotal();

    protected override void OnEnabled()
    {
        if (GameSettings.Instance.GetResourceMineSettings(_to) is { ResourcesPerMinute: > 0 and var rate })
            _interval = 60 / rate;
        _bufferStorage.SetResourceLimit(_limit);
        _toStorage.SetResourceLimit(OutputLimit);
        StartRoutine(WorkRoutine());
    }

    private IEnumerator<Wait> WorkRoutine()
    {
        // Pieces that were left unfinished begin anew.
        var left = _bufferStorage.GetResource(_from);
        _fromStorage.AddResource(_from, left, force: true);
        _bufferStorage.RemoveResource(_from, left);
        while (true)
        {
            yield return Wait.Seconds(PollTime);
            var waiting = _fromStorage.GetResource(_from);
            if (waiting + _bufferStorage.GetResource(_from) > _toStorage.GetAvailablePlace(_to))
                continue;
            for (var count = Math.Min(waiting, GetAvailablePlace()); count > 0; count--)
                StartRoutine(ProcessRoutine());
        }
    }

    private IEnumerator<Wait> ProcessRoutine()
    {
        OnStartProcess?.Invoke();
        _fromStorage.RemoveResource(_from, 1);
        _bufferStorage.AddResource(_from, 1);
        yield return Wait.Seconds(_interval);
        _bufferStorage.RemoveResource(_from, 1);
        _toStorage.AddResource(_to, 1);
        OnProcessed?.Invoke();
    }
}
