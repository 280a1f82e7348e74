namespace Tidemark.Game;

/// <summary>Checks twice a second whether the mission is done. For things that raise no event.</summary>
public abstract class WatchingMissionCondition : MissionCondition
{
    private const float Interval = 0.5f;                    // seconds

    private Routine? _watch;

    protected abstract bool IsDone { get; }

    protected override void OnInitialize() => _watch = StartRoutine(Watch());

    protected override void OnDeInitialize()
    {
        StopRoutine(_watch);
        _watch = null;
    }

    private IEnumerator<Wait> Watch()
    {
        while (!IsDone)
            yield return Wait.UnscaledSeconds(Interval);
        CurrentValue = 1;
    }
}
