namespace Tidemark.Engine;

/// <summary>Steps that run over many ticks and belong to a component.</summary>
public sealed class Routine
{
    private readonly RoutineRunner _runner;

    /// <summary>The steps on top run first; those below wait for them.</summary>
    private readonly Stack<IEnumerator<Wait>> _steps = new(1);
    private Wait _wait;
    private double _due;
    private long _waitsSince;
    private bool _isStepping;

    internal Routine(RoutineRunner runner, Component owner, IEnumerator<Wait> steps)
    {
        _runner = runner;
        Owner = owner;
        _steps.Push(steps);
    }

    public bool IsRunning { get; private set; } = true;

    internal Component Owner { get; }

    /// <summary>Ends the routine; its <c>finally</c> blocks run.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Owner.Routines?.Remove(this);
        // A routine that stops itself still runs to its next wait.
        if (!_isStepping)
            Release();
    }

    internal bool IsDue(WaitKind phase)
    {
        if (_wait.Kind is WaitKind.PhysicsStep or WaitKind.EndOfFrame)
            return phase == _wait.Kind && _runner.Count(phase) > _waitsSince;
        if (phase != WaitKind.Frame || _runner.Count(phase) <= _waitsSince)
            return false;
        return _wait.Kind switch
        {
            WaitKind.Seconds => _runner.Clock.Time >= _due,
            WaitKind.UnscaledSeconds => _runner.Clock.UnscaledTime >= _due,
            WaitKind.Condition => ((Func<bool>)_wait.Subject!)(),
            WaitKind.Task => ((Task)_wait.Subject!).IsCompleted,
            WaitKind.Routine => !((Routine)_wait.Subject!).IsRunning,
            _ => true,
        };
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Advance()
    {
        _isStepping = true;
        try
        {
            while (IsRunning && !StepsToWait())
            {
            }
        }
        catch (Exception error)
        {
            Stop();
            Owner.World.Report(error, Owner);
        }
        finally
        {
            _isStepping = false;
            if (!IsRunning)
                Release();
        }
    }

    /// <summary>Takes one step; true when the routine now has to wait.</summary>
    private bool StepsToWait()
    {
        var steps = _steps.Peek();
        if (!steps.MoveNext())
        {
            _steps.Pop().Dispose();
            if (_steps.Count == 0)
                Stop();
            return false;
        }
        _wait = steps.Current;
        if (_wait.Kind == WaitKind.Steps)
        {
            _steps.Push((IEnumerator<Wait>)_wait.Subject!);
            return false;
        }
        _waitsSince = _runner.Count(_wait.Kind);
        _due = _wait.Time + (_wait.Kind == WaitKind.UnscaledSeconds ? _runner.Clock.UnscaledTime : _runner.Clock.Time) - 1e-6;
        return true;
    }

    private void Release()
    {
        while (_steps.TryPop(out var steps))
        {
            try
            {
                steps.Dispose();
            }
            catch (Exception error)
            {
                Owner.World.Report(error, Owner);
            }
        }
    }
}
