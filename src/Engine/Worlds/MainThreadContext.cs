using System.Runtime.ExceptionServices;

namespace Tidemark.Engine;

/// <summary>Brings awaited code back to the thread of the world, at the start of a tick.</summary>
public sealed class MainThreadContext : SynchronizationContext
{
    private readonly Lock _lock = new();
    private readonly Thread _thread = Thread.CurrentThread;
    private readonly List<(double Due, TaskCompletionSource Source, CancellationTokenRegistration Cancel)> _delays = [];
    private List<(SendOrPostCallback Call, object? State)> _posted = [];
    private List<(SendOrPostCallback Call, object? State)> _running = [];
    private double _now;

    /// <summary>Runs the call at the start of the next tick. Any thread may post.</summary>
    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (_lock)
            _posted.Add((d, state));
    }

    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Thread.CurrentThread == _thread)
        {
            d(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Exception? failure = null;
        Post(_ =>
        {
            try
            {
                d(state);
            }
            catch (Exception error)
            {
                failure = error;
            }
            done.Set();
        }, null);
        done.Wait();
        if (failure is not null)
            ExceptionDispatchInfo.Throw(failure);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>A task that ends at the start of the next tick. The token is checked only then.</summary>
    public async Task NextFrame(CancellationToken token = default)
    {
        await Task.Yield();
        token.ThrowIfCancellationRequested();
    }

    /// <summary>A task that ends after so many seconds of unscaled time.</summary>
    public Task Delay(float seconds, CancellationToken token = default)
    {
        var source = new TaskCompletionSource();
        var cancel = token.Register(() => source.TrySetCanceled(token));
        if (!source.Task.IsCompleted)
            _delays.Add((_now + seconds - 1e-6, source, cancel));
        return source.Task;
    }

    /// <summary>Runs the posted calls, and then ends the delays that are over. New calls wait for the next tick.</summary>
    internal void Run(World world)
    {
        _now = world.Clock.UnscaledTime;
        lock (_lock)
            (_posted, _running) = (_running, _posted);
        foreach (var (call, state) in _running)
        {
            try
            {
                call(state);
            }
            catch (Exception error)
            {
                // In tests the report throws, and calls left in the list would run again in a later tick.
                if (world.ThrowsErrors)
                    _running.Clear();
                world.Report(error, null);
            }
        }
        _running.Clear();
        // Awaited code that goes on here may add new delays. They are checked in the next tick.
        for (int i = 0, left = _delays.Count; left > 0; left--)
        {
            var (due, source, cancel) = _delays[i];
            if (due > _now && !source.Task.IsCompleted)
            {
                i++;
                continue;
            }
            _delays.RemoveAt(i);
            cancel.Dispose();
            source.TrySetResult();
        }
    }
}
