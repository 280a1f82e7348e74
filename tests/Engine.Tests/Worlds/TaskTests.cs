/*
 * Checks that awaited work, delays and posted actions are bound to the ticks of a world and go on
 * in its thread. Nothing completes by real time: a test ticks the world by hand or with Run and
 * looks at the tasks in between.
 */
namespace Tidemark.Engine.Tests;

public sealed class TaskTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void AwaitedWorkReturnsToTheWorldsThread()
    {
        var thread = Environment.CurrentManagedThreadId;
        var frame = 0L;
        // Tasks go on in a pause; otherwise RunUntil would never see the work finished.
        _world.Clock.Pause(this);
        _world.RunUntil(Work());
        Assert.True(frame > 0);

        async Task Work()
        {
            await Task.Run(() => Assert.NotEqual(thread, Environment.CurrentManagedThreadId));
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
            frame = _world.Clock.Frame;
        }
    }

    [Fact]
    public void TasksWaitForTicks()
    {
        var next = _world.Tasks.NextFrame();
        var delay = _world.Tasks.Delay(0.1f);
        Assert.False(next.IsCompleted);
        _world.Tick();
        Assert.True(next.IsCompleted);
        // A delay of 0.1 seconds is six ticks of 1/60. One has passed and four follow, so it is
        // still open after five and done after the sixth.
        _world.Run(4 * Clock.Step);
        Assert.False(delay.IsCompleted);
        _world.Tick();
        Assert.True(delay.IsCompletedSuccessfully);
    }

    [Fact]
    public void ADelayOfNoTimeLastsUntilTheNextTick()
    {
        var rounds = 0;
        // Runs at once up to the first await, and then one round for each tick.
        _ = Count();
        _world.Run(3 * Clock.Step);
        Assert.Equal(3, rounds);

        async Task Count()
        {
            // The limit ends the loop if a delay of 0 should complete at once, so that the test
            // fails instead of hanging.
            for (; rounds < 100; rounds++)
                await _world.Tasks.Delay(0);
        }
    }

    [Fact]
    public void ACancelledDelayEndsAtOnceAndAFrameAfterItsWait()
    {
        using var cancel = new CancellationTokenSource();
        var next = _world.Tasks.NextFrame(cancel.Token);
        var delay = _world.Tasks.Delay(5, cancel.Token);
        cancel.Cancel();
        // The delay is cancelled within Cancel itself, while waiting for a frame still takes until
        // the next tick and only then ends as cancelled.
        Assert.True(delay.IsCanceled);
        Assert.False(next.IsCompleted);
        _world.Tick();
        Assert.True(next.IsCanceled);
    }

    [Fact]
    public void WhatIsPostedWhileTasksRunWaitsForTheNextTick()
    {
        var count = 0;
        void Again()
        {
            count++;
            // If this ran in the same tick, that tick would never end. One run for each tick makes
            // two.
            _world.Tasks.Post(Again);
        }
        _world.Tasks.Post(Again);
        _world.Tick();
        _world.Tick();
        Assert.Equal(2, count);
    }
}
