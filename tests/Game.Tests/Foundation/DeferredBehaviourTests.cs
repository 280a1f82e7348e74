namespace Tidemark.Game.Tests;

public sealed class DeferredBehaviourTests : IDisposable
{
    private readonly World _world = new();
    private readonly List<string> _steps = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void WaitingComponentsCatchUpOneAfterAnother()
    {
        var first = Add("a");
        Add("b");
        var off = Add("c");
        var gone = Add("d");
        _world.Tick();
        off.Enabled = false;
        _world.Destroy(gone.SceneObject);
        _world.Tick();
        Assert.Empty(_steps);

        DeferredBehaviour.InvokeDeferredEvents();
        Assert.Equal(["a awake", "a enable", "a start", "b awake", "b enable", "b start", "c awake"], _steps);
        Assert.Equal(0, first.Updates);
        _world.Tick();
        Assert.Equal(1, first.Updates);
    }

    [Fact]
    public void WhoWasOffAtTheReleaseStartsWhenItComesOn()
    {
        var late = Add("late");
        _world.Tick();
        late.Enabled = false;
        DeferredBehaviour.InvokeDeferredEvents();
        late.Enabled = true;
        Assert.Equal(["late awake", "late enable", "late start"], _steps);
        _world.Tick();
        Assert.Equal(1, late.Updates);
    }

    [Fact]
    public void AfterTheReleaseStepsComeAsUsual()
    {
        DeferredBehaviour.InvokeDeferredEvents();
        var fresh = Add("new");
        Assert.Equal(["new awake", "new enable"], _steps);
        _world.Tick();
        fresh.Enabled = false;
        fresh.Enabled = true;
        Assert.Equal(["new awake", "new enable", "new start", "new disable", "new enable"], _steps);
    }

    [Fact]
    public void OneErrorDoesNotKeepTheOthersWaiting()
    {
        Add("broken").Fails = true;
        Add("sound");
        using var log = new LogCapture();
        DeferredBehaviour.InvokeDeferredEvents();
        Assert.Contains("'broken'", Assert.Single(log.Errors));
        Assert.Contains("sound enable", _steps);
    }

    private Step Add(string name) => _world.CreateObject(name).AddComponent<Step>(step => step.Steps = _steps);

    private sealed class Step : DeferredBehaviour
    {
        public List<string> Steps { get; set; } = [];
        public bool Fails { get; set; }
        public int Updates { get; private set; }

        protected override void DeferredAwake()
        {
            if (Fails)
                throw new InvalidOperationException("Broken.");
            Steps.Add($"{Name} awake");
        }

        protected override void DeferredOnEnable() => Steps.Add($"{Name} enable");
        protected override void DeferredStart() => Steps.Add($"{Name} start");
        protected override void DeferredUpdate() => Updates++;
        protected override void DeferredOnDisable() => Steps.Add($"{Name} disable");
    }
}
