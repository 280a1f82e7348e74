/*
 * Checks the clock of a world, its pauses, speed, physics steps and calendar, and the repeatable
 * random numbers. Each test has a world of its own that begins at a fixed moment and moves on only
 * when the test runs or ticks it, so the results do not depend on real time. One second of running
 * is 60 ticks of Clock.Step.
 */
namespace Tidemark.Engine.Tests;

public sealed class ClockTests : IDisposable
{
    private static readonly DateTime Start = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private readonly World _world = new(startUtc: Start) { ThrowsErrors = true };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void TheGameIsPausedWhileAnyOwnerHoldsIt()
    {
        var clock = _world.Clock;
        var screen = _world.CreateObject("screen");
        var menu = new object();
        clock.Pause(menu);
        clock.Pause(menu);
        clock.Pause(screen);
        _world.Run(1);
        // A pause stops game time and physics, while frames and unscaled time go on: 60 ticks in
        // one second.
        Assert.Equal((0d, 0f, 0L), (clock.Time, clock.DeltaTime, clock.PhysicsFrame));
        Assert.Equal((60L, Clock.Step), (clock.Frame, clock.UnscaledDeltaTime));

        clock.Resume(menu);
        clock.Resume(menu);
        // The menu has let go, but the screen still holds the clock.
        Assert.True(clock.IsPaused);
        // Who is gone cannot let go any more.
        _world.Destroy(screen);
        _world.Tick();
        Assert.False(clock.IsPaused);
        // The tick that finds the owner gone makes no physics step yet; the one after it makes the
        // first.
        _world.Tick();
        Assert.Equal(1, clock.PhysicsFrame);
    }

    /// <summary>
    /// Speed changes how many steps there are, not how long they are. At 0.5 every second tick
    /// makes one, at 2 each tick makes two.
    /// </summary>
    [Theory]
    [InlineData(1, 60)]
    [InlineData(0.5f, 30)]
    [InlineData(2, 120)]
    [InlineData(0, 0)]
    public void PhysicsStepsAreWholeAtAnySpeed(float scale, int steps)
    {
        var recorder = _world.CreateObject("x").AddComponent<StepWatch>();
        _world.Clock.TimeScale = scale;
        _world.Run(1);
        Assert.Equal(steps, recorder.Steps);
        Assert.Equal(scale, _world.Clock.Time, 0.001);
        Assert.Equal(scale * Clock.Step, _world.Clock.DeltaTime);
    }

    [Fact]
    public void TheCalendarFollowsTheTicks()
    {
        // The calendar goes on in a pause: 60 seconds of ticks and the skipped 8 hours make 8:01.
        _world.Clock.Pause(this);
        _world.Run(60);
        _world.Clock.SkipCalendar(TimeSpan.FromHours(8));
        Assert.Equal(Start.AddHours(8).AddMinutes(1), _world.Clock.UtcNow, TimeSpan.FromMilliseconds(1));
    }

    [Fact]
    public void OneSeedMakesOneRun()
    {
        var random = _world.Random;
        // The elements are drawn from left to right, so two calls ask for the same kinds in the
        // same order.
        float[] Draw() => [random.Value(), random.Range(2f, 3f), random.Range(0, 10), random.OnSphere().X, random.InCircle().Y];
        random.Reseed(7);
        var first = Draw();
        random.Reseed(7);
        Assert.Equal(first, Draw());
        // An empty range gives its lower bound. Otherwise the upper bound of whole numbers is left
        // out, so 1 to 3 yields 1 or 2.
        Assert.Equal(4, random.Range(4, 4));
        Assert.All(Enumerable.Range(0, 100), _ => Assert.InRange(random.Range(1, 3), 1, 2));
    }

    private sealed class StepWatch : Component
    {
        public int Steps { get; private set; }

        protected internal override void OnPhysicsStep()
        {
            Steps++;
            // Within a step the delta is one whole step at any speed, whereas outside it is
            // scaled.
            Assert.Equal(Clock.Step, World.Clock.DeltaTime);
        }
    }
}
