namespace Tidemark.Game.Tests;

public sealed class TriggerTests : IDisposable
{
    private readonly World _world = new() { ThrowsErrors = true };
    private readonly Field _field;
    private readonly Collider _area;
    private readonly Guest _guest;
    private readonly Collider _body;

    public TriggerTests()
    {
        var place = _world.CreateObject("Field");
        _area = place.AddComponent<SphereCollider>();
        _field = place.AddComponent<Field>();
        var visitor = _world.CreateObject("Guest");
        _body = visitor.AddComponent<SphereCollider>();
        _guest = visitor.AddComponent<Guest>();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void EveryColliderBeginsAndEndsOnceButCountsAsOneGuest()
    {
        Report(TriggerPhase.Enter, 2);
        Assert.Equal((2, 0, 1), (_field.Begun, _field.Ended, _field.Targets.Count));
        Report(TriggerPhase.Exit, 2);
        Assert.Equal((2, 2, 0), (_field.Begun, _field.Ended, _field.Targets.Count));
    }

    [Fact]
    public void AGuestWhoGoesOffInsideLeaves()
    {
        Report(TriggerPhase.Enter);
        _guest.SceneObject.SetActive(false);
        Assert.Equal((1, 0), (_field.Ended, _field.Targets.Count));
        _guest.SceneObject.SetActive(true);
        Report(TriggerPhase.Enter);
        Assert.Equal((2, 1), (_field.Begun, _field.Targets.Count));

        _world.ReportPause(true);
        _guest.SceneObject.SetActive(false);
        Assert.Equal((1, 1), (_field.Ended, _field.Targets.Count));
    }

    [Fact]
    public void ASwitchedOffAreaForgetsWithoutAnEnd()
    {
        Report(TriggerPhase.Enter);
        _field.Enabled = false;
        _guest.SceneObject.SetActive(false);
        Assert.Equal((0, 0), (_field.Ended, _field.Targets.Count));
    }

    [Fact]
    public void OnlyTheValidAreLetIn()
    {
        _field.IsOpen = false;
        Report(TriggerPhase.Enter);
        Assert.Equal((0, 0), (_field.Begun, _field.Targets.Count));
    }

    [Fact]
    public void RegistriesHoldWhatIsOnInTheOrderOfComing()
    {
        var (first, second) = (_world.CreateObject("A").AddComponent<NightLamp>(), _world.CreateObject("B").AddComponent<NightLamp>());
        Assert.Same(first, NightLamp.GetInstance(3));
        first.Enabled = false;
        Assert.Same(second, NightLamp.GetInstance(3));
        first.Enabled = true;
        Assert.Equal([second, first], NightLamp.GetInstances());
        Assert.Null(NightLamp.GetInstance(4));
    }

    private void Report(TriggerPhase phase, int times = 1)
    {
        for (; times > 0; times--)
            _world.ReportTrigger(phase, _area, _body);
    }

    private sealed class Field : BehaviourTrigger<Guest>
    {
        public bool IsOpen { get; set; } = true;
        public int Begun { get; private set; }
        public int Ended { get; private set; }

        protected override bool IsValid(Guest target) => IsOpen;
        protected override void OnBeginInteraction(Guest target) => Begun++;
        protected override void OnEndInteraction(Guest target) => Ended++;
    }

    private sealed class Guest : Component, ITriggerTarget
    {
        public event Action<ITriggerTarget>? Disabled;

        protected override void OnDisabled() => Disabled?.Invoke(this);
    }

    private sealed class NightLamp : TypedInstanceBehaviour<int, NightLamp>
    {
        public override int Type => 3;
    }
}
