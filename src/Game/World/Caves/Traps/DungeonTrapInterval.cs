namespace Tidemark.Game;

/// <summary>Switches a trap on and off, again and again.</summary>
public sealed class DungeonTrapInterval : Component
{
    [Authored] private DungeonTrapIntervalSource _trap = null!;
    [Authored] private float _interval = 1;                         // seconds on, and as many off
    [Authored] private float _timeShift;                            // seconds by which this trap is ahead of others

    private bool _active;
    private float _timer;

    protected override void OnCreated()
    {
        _trap.Activate(false);
        _timer = _timeShift;
    }

    protected override void OnUpdate()
    {
        _timer += World.Clock.DeltaTime;
        if (_timer <= _interval)
            return;
        _timer -= _interval;
        _active = !_active;
        _trap.Activate(_active);
    }
}
