namespace Tidemark.Game.Tests;

public sealed class ResourceMineContainerTests
{
    [Fact]
    public void TheTimeAwayIsPaidInWholeStepsAndTheRestIsKept()
    {
        using var world = new World(startUtc: new DateTime(2030, 1, 1));
        var clock = new ResourceMineContainer { Interval = 60, Multiplier = 1.5f };
        Assert.Equal(0, clock.TakeProducedAmount(100));                 // starts the clock: nothing is paid from before

        world.Clock.SkipCalendar(TimeSpan.FromSeconds(60 * 3 + 20));
        Assert.Equal(0, clock.TakeProducedAmount(0));                   // a full storage leaves the time alone
        Assert.Equal(4, clock.TakeProducedAmount(100));
        Assert.Equal(20, clock.Timer, 3);

        world.Clock.SkipCalendar(TimeSpan.FromDays(-2));                // the player put his computer's clock back
        Assert.Equal(0, clock.TakeProducedAmount(100));
        Assert.Equal(0, clock.Timer);
    }
}
