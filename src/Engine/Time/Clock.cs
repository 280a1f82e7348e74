namespace Tidemark.Engine;

/// <summary>The world's time, which moves with the ticks. The calendar is that of the machine, unless the world was given a start time.</summary>
public sealed class Clock
{
    /// <summary>Seconds of a tick, and of a physics step.</summary>
    public const float Step = 1 / 60f;

    private readonly List<object> _pausers = [];
    private readonly DateTime? _startUtc;
    private double _owedPhysics;
    private double _levelStart;
    private TimeSpan _skipped;

    internal Clock(DateTime? startUtc) => _startUtc = startUtc is { } start ? DateTime.SpecifyKind(start, DateTimeKind.Utc) : null;

    /// <summary>How fast scaled time runs. To stop the game call <see cref="Pause"/> instead.</summary>
    public float TimeScale { get; set => field = value >= 0 ? value : throw new ArgumentOutOfRangeException(nameof(value)); } = 1;

    /// <summary>Scaled seconds of this tick or, during a physics step, of that step.</summary>
    public float DeltaTime { get; private set; }

    public float UnscaledDeltaTime => Step;

    /// <summary>Scaled seconds since the world was made.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds of all ticks so far, also during pauses.</summary>
    public double UnscaledTime => Frame * (double)Step;

    /// <summary>Scaled seconds since the active scene last changed.</summary>
    public double LevelTime => Time - _levelStart;

    public long Frame { get; private set; }
    public long PhysicsFrame { get; private set; }

    /// <summary>The calendar time, which goes on while the game is closed.</summary>
    public DateTime UtcNow => (_startUtc?.AddSeconds(UnscaledTime) ?? SystemUtcNow) + _skipped;

    /// <summary>A pause also ends when the object that asked for it is destroyed.</summary>
    public bool IsPaused
    {
        get
        {
            for (var i = _pausers.Count - 1; i >= 0; i--)
            {
                if (!EngineObject.Exists(_pausers[i]))
                    _pausers.RemoveAt(i);
            }
            return _pausers.Count > 0;
        }
    }

#pragma warning disable RS0030 // Here the machine's date becomes the world's.
    private static DateTime SystemUtcNow => DateTime.UtcNow;
#pragma warning restore RS0030

    /// <summary>Stops scaled time until <see cref="Resume"/> is called for this owner, and for all others that have paused the game.</summary>
    public void Pause(object owner)
    {
        if (IndexOf(owner) < 0)
            _pausers.Add(owner);
    }

    public void Resume(object owner)
    {
        if (IndexOf(owner) is var at and >= 0)
            _pausers.RemoveAt(at);
    }

    /// <summary>For tests: moves the calendar, but no other time.</summary>
    public void SkipCalendar(TimeSpan time) => _skipped += time;

    internal void BeginTick()
    {
        Frame++;
        var scaled = IsPaused ? 0 : Step * TimeScale;
        Time += scaled;
        _owedPhysics += scaled;
        DeltaTime = scaled;
    }

    /// <summary>Begins a physics step and returns true, if one is due.</summary>
    internal bool BeginPhysicsStep()
    {
        // With a small tolerance, or rounding would leave some ticks without a physics step.
        var isDue = _owedPhysics >= Step - 1e-6;
        DeltaTime = isDue ? Step : IsPaused ? 0 : Step * TimeScale;
        if (isDue)
        {
            _owedPhysics -= Step;
            PhysicsFrame++;
        }
        return isDue;
    }

    internal void BeginLevel() => _levelStart = Time;

    // By reference: two owners with equal values, such as records, are still two owners.
    private int IndexOf(object owner) => _pausers.FindIndex(pauser => ReferenceEquals(pauser, owner));
}
