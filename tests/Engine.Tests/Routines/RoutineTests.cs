namespace Tidemark.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };
    private readonly Recorder _owner;
    private readonly List<string> _notes = [];

    public RoutineTests()
    {
        _owner = _world.CreateObject("owner").AddComponent<Recorder>();
        _world.Tick();
    }

    public void Dispose() => _world.Dispose();

    /// <summary>How many ticks each wait lasts: at full speed, at half speed, and never while paused where there is -1.</summary>
    public static TheoryData<string, int, int, int> Waits => new()
    {
        { "frame", 1, 1, 1 },
        { "0 s", 1, 1, 1 },
        { "0.1 s", 6, 12, -1 },
        { "0.1 s unscaled", 6, 6, 6 },
        { "physics step", 1, 2, -1 },
        { "end of frame", 1, 1, 1 },
        { "condition", 1, 1, 1 },
        { "task", 1, 1, 1 },
        { "ended routine", 1, 1, 1 },
        { "steps without a wait", 0, 0, 0 },
        { "steps of a frame", 1, 1, 1 },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void WaitsEndWhenTheyShould(string name, int full, int half, int paused)
    {
        Assert.Equal(full, CountTicks());
        _world.Clock.TimeScale = 0.5f;
        // A physics step may be half done from before.
        _world.RunUntil(() => _world.Clock.PhysicsFrame % 2 == 0, 1);
        Assert.Equal(half, CountTicks());
        _world.Clock.Pause(this);
        Assert.Equal(paused, CountTicks());

        int CountTicks()
        {
            var routine = _owner.StartRoutine(WaitOnce(name));
            for (var ticks = 0; ticks < 20; ticks++)
            {
                if (!routine.IsRunning)
                    return ticks;
                _world.Tick();
            }
            routine.Stop();
            return -1;
        }
    }

    [Fact]
    public void StepsComeInTheOrderOfTheirStart()
    {
        _owner.StartRoutine(Steps("a", Wait.Frame, Wait.For(Steps("inner", Wait.Frame)), Wait.EndOfFrame));
        _owner.StartRoutine(Steps("b", Wait.Frame, Wait.Frame));
        Assert.Equal("a 0, b 0", TakeNotes());
        _world.Tick();
        Assert.Equal("a 1, inner 0, b 1", TakeNotes());
        _world.Tick();
        // Inner steps belong to the outer ones, which go on in the same moment.
        Assert.Equal("inner 1, inner end, a 2, b 2, b end, a 3, a end", TakeNotes());
    }

    /// <summary>What happens to the owner, and whether its routine goes on.</summary>
    public static TheoryData<string, bool> Ends => new()
    {
        { "stopped", false },
        { "switched off", false },
        { "destroyed", false },
        { "component destroyed", false },
        { "component disabled", true },
    };

    [Theory]
    [MemberData(nameof(Ends))]
    public void ARoutineEndsWithItsOwner(string what, bool goesOn)
    {
        var routine = _owner.StartRoutine(Steps("a", Wait.For(Steps("inner", Wait.Seconds(5)))));
        TakeNotes();
        if (what == "stopped")
            _owner.StopRoutine(routine);
        else if (what == "switched off")
            _owner.SceneObject.SetActive(false);
        else if (what == "component disabled")
            _owner.Enabled = false;
        else
            _world.Destroy(what == "destroyed" ? _owner.SceneObject : _owner);
        _world.Tick();
        Assert.Equal(goesOn, routine.IsRunning);
        Assert.Equal(goesOn ? "" : "inner end, a end", TakeNotes());
    }

    [Fact]
    public void ARoutineThatEndsItselfStillRunsToItsNextWait()
    {
        _owner.StartRoutine(Leave());
        _world.Tick();
        Assert.Equal("left, cleaned up", TakeNotes());

        IEnumerator<Wait> Leave()
        {
            try
            {
                yield return Wait.Frame;
                _owner.SceneObject.SetActive(false);
                _notes.Add("left");
                yield return Wait.Frame;
                _notes.Add("never");
            }
            finally
            {
                _notes.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void NothingStartsOnAnInactiveObject()
    {
        using var log = new LogCapture();
        _owner.SceneObject.SetActive(false);
        Assert.False(_owner.StartRoutine(Steps("a")) is { IsRunning: true });
        Assert.Equal("", TakeNotes());
        Assert.Single(log.Errors);
    }

    [Fact]
    public void AnErrorEndsOnlyItsOwnRoutine()
    {
        _world.ThrowsErrors = false;
        using var log = new LogCapture();
        _owner.StartRoutine(Steps("a", Wait.Until(() => throw new InvalidDataException("no answer"))));
        _owner.StartRoutine(Steps("b", Wait.Frame));
        _world.Tick();
        Assert.Equal("a 0, b 0, a end, b 1, b end", TakeNotes());
        Assert.Equal("Recorder on 'owner': no answer", Assert.Single(log.Errors));
    }

    private static IEnumerator<Wait> Nothing()
    {
        yield break;
    }

    private IEnumerator<Wait> WaitOnce(string name)
    {
        yield return name switch
        {
            "frame" => Wait.Frame,
            "0 s" => Wait.Seconds(0),
            "0.1 s" => Wait.Seconds(0.1f),
            "0.1 s unscaled" => Wait.UnscaledSeconds(0.1f),
            "physics step" => Wait.PhysicsStep,
            "end of frame" => Wait.EndOfFrame,
            "condition" => Wait.Until(() => true),
            "task" => Task.CompletedTask,
            "ended routine" => _owner.StartRoutine(Nothing()),
            "steps without a wait" => Wait.For(Nothing()),
            _ => Wait.For(Steps("inner", Wait.Frame)),
        };
    }

    /// <summary>Writes down each step and the end, whether it is reached or forced.</summary>
    private IEnumerator<Wait> Steps(string name, params Wait[] waits)
    {
        try
        {
            for (var i = 0; i < waits.Length; i++)
            {
                _notes.Add($"{name} {i}");
                yield return waits[i];
            }
            if (waits.Length > 0)
                _notes.Add($"{name} {waits.Length}");
        }
        finally
        {
            _notes.Add($"{name} end");
        }
    }

    private string TakeNotes()
    {
        var text = string.Join(", ", _notes);
        _notes.Clear();
        return text;
    }
}
