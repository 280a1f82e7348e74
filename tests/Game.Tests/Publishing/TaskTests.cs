/*
 * Pins down the timing of tasks, timers and promises, which all move on with the ticks of the
 * bench's world. The tests start some work, run the bench for a stretch of time and compare lists
 * of what was called, so both the order and the number of calls count. Each test builds its own
 * bench before it touches the shared TaskManager or GameTimer.
 */
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

public sealed class TaskTests
{
    [Fact]
    public void ATaskBeginsWithTheNextTickAndEndsOnce()
    {
        using var bench = new PublishingBench();
        var steps = 0;
        var ends = new List<string>();
        var task = Edition.Task.Start(Count(3)).OnComplete(_ => ends.Add("completed")).OnStop(_ => ends.Add("stopped"));
        Assert.Equal(("Task1", 0), (task.Name, steps));
        bench.World.Tick();
        task.Pause();
        bench.Run(1);
        // The one tick may or may not have taken the first step. What matters is that a whole
        // second of pause adds nothing to it.
        Assert.InRange(steps, 0, 1);
        task.Unpause();
        bench.Run(1);
        Assert.Equal(3, steps);
        Assert.Equal(["completed"], ends);
        Assert.Empty(TaskManager.inst.taskInfos);

        IEnumerator<Wait> Count(int end)
        {
            while (steps < end)
            {
                steps++;
                yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void AStoppedTaskNeverCountsAsCompleted()
    {
        using var bench = new PublishingBench();
        var (first, second) = (Edition.Task.Start(Rest(1)), Edition.Task.Start(Rest(1)));
        var any = Edition.Task.WhenAny(first, second);
        var all = Edition.Task.WhenAll(first, second);
        var next = first.Then(Rest(1));
        var never = second.Then(Rest(0));
        second.Stop();
        // The first task ends after 1 second, which completes any and starts next. At 1.2 seconds
        // next still has about 0.8 to go. As second was stopped, all stays open and never does not
        // even start.
        bench.Run(1.2f);
        Assert.True(any.IsCompleted);
        Assert.False(next.IsCompleted);
        bench.Run(2);
        Assert.True(next.IsCompleted);
        Assert.False(all.IsCompleted);
        Assert.False(never.IsRunning || never.IsCompleted);

        static IEnumerator<Wait> Rest(float seconds)
        {
            yield return Wait.Seconds(seconds);
        }
    }

    [Fact]
    public void TimersCountGameTimeOrRealTimeAndGoWithTheirObject()
    {
        using var bench = new PublishingBench();
        var calls = new List<string>();
        var timers = GameTimer.inst;
        timers.AddTimer(1, 2, () => calls.Add("game"));
        timers.AddUnscaleTimer(1, () => calls.Add("real"));
        timers.AddFrameTimer(3, () => calls.Add("third tick"));
        // Destroying the object a timer is bound to drops the timer, so "bound" never appears in
        // the list.
        var place = bench.World.CreateObject("Place");
        timers.AddTimer(1, () => calls.Add("bound"))!.Bind(place);
        timers.WaitUtil(() => calls.Contains("real"), () => calls.Add("waited"));
        Assert.Null(timers.AddTimer(0, () => { }));

        bench.World.Destroy(place);
        // With the clock paused, frame timers and unscaled timers go on while game timers stand
        // still. After Resume the game timer makes its 2 calls and is removed from the list.
        bench.World.Clock.Pause(this);
        bench.Run(1.1f);
        Assert.Equal(["third tick", "real", "waited"], calls);
        bench.World.Clock.Resume(this);
        bench.Run(5);
        Assert.Equal(["game", "game"], calls[3..]);
        Assert.Empty(timers.secondsTimers);
    }

    [Fact]
    public void OneTimerThatFailsDoesNotHoldUpTheOthers()
    {
        using var bench = new PublishingBench();
        using var log = new LogCapture();
        var calls = 0;
        GameTimer.inst.AddFrameTimer(() => calls++);
        // The exception is logged once and goes no further, and the counting timer still gets its
        // call.
        GameTimer.inst.AddFrameTimer(() => throw new InvalidOperationException("broken"));
        bench.Run(0.1f);
        Assert.Equal(1, calls);
        Assert.Single(log.Errors);
    }

    [Fact]
    public void PromisesHandTheirValuesDownTheChain()
    {
        using var bench = new PublishingBench();
        var heard = new List<object>();
        Action<object[]>? resolve = null;
        // The test keeps the settle function, so first stays pending until it is called below, and
        // everything chained to it waits as well.
        var first = new Promise((settle, _) => resolve = settle);
        var last = first.Then(values => heard.AddRange(values)).Then((settle, _) => settle(["own"]));
        last.Then(values => heard.AddRange(values));
        var all = Promise.All(first, new Promise((settle, _) => settle([])));
        bench.Run(0.1f);
        Assert.Empty(heard);
        Assert.Equal(Promise.Status.Pending, all.status);

        resolve!(["a", 1]);
        // A promise settles once, so this second call changes nothing. The list ends with "own"
        // because last passes on its own value and not those of first.
        resolve(["again"]);
        bench.Run(0.1f);
        Assert.Equal(["a", 1, "own"], heard);
        Assert.Equal(Promise.Status.Resolved, all.status);
        // On a promise that is already settled, the listener runs within the call and gets the two
        // values.
        first.Then(values => heard.Add(values.Length));
        Assert.Equal(2, heard[^1]);
        Assert.Null(Promise.Any([]));
    }

    [Fact]
    public void OnlyOneSingletonSurvives()
    {
        using var bench = new PublishingBench();
        // Reading inst first makes sure the real timer exists, so the added one is the surplus
        // copy that the next tick removes.
        var timer = GameTimer.inst;
        var copy = bench.World.CreateObject("Copy").AddComponent<GameTimer>();
        bench.World.Tick();
        Assert.False(copy.IsAlive());
        Assert.Same(timer, GameTimer.inst);
    }
}
