namespace Tidemark.Engine;

/// <summary>Steps the routines of a world in the order in which they were started.</summary>
internal sealed class RoutineRunner(World world)
{
    private readonly List<Routine> _routines = [];
    private long _endedFrames;

    public Clock Clock => world.Clock;

    /// <summary>How many moments of this kind have passed: ticks, physics steps or ends of ticks.</summary>
    public long Count(WaitKind kind) => kind switch
    {
        WaitKind.PhysicsStep => Clock.PhysicsFrame,
        WaitKind.EndOfFrame => _endedFrames,
        _ => Clock.Frame,
    };

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, owner, steps);
        if (!owner.SceneObject.IsActiveInHierarchy || owner.Is(ComponentState.Dying))
        {
            Log.Error($"{owner.GetType().Name} on '{owner.SceneObject.Path}' is inactive or being destroyed and cannot start a routine.");
            routine.Stop();
            return routine;
        }
        // Listed before its first step, so that routines which it starts come after it.
        (owner.Routines ??= []).Add(routine);
        _routines.Add(routine);
        routine.Advance();
        return routine;
    }

    public void Run(WaitKind phase)
    {
        if (phase == WaitKind.EndOfFrame)
            _endedFrames++;
        var hasEnded = false;
        // A routine that starts meanwhile has had its first step, and waits for the next run.
        for (int i = 0, end = _routines.Count; i < end; i++)
        {
            var routine = _routines[i];
            if (routine.IsRunning && IsDue(routine, phase))
                routine.Advance();
            hasEnded |= !routine.IsRunning;
        }
        if (hasEnded)
            _routines.RemoveAll(static routine => !routine.IsRunning);
    }

    /// <summary>An exception in a condition ends only its own routine.</summary>
    private bool IsDue(Routine routine, WaitKind phase)
    {
        try
        {
            return routine.IsDue(phase);
        }
        catch (Exception error)
        {
            routine.Stop();
            world.Report(error, routine.Owner);
            return false;
        }
    }
}
