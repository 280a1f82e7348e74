using Tidemark.Desktop.Play;

namespace Tidemark.Desktop.Tests;

public sealed class PaceTests
{
    private const double Refresh = 1 / 60.0;

    private readonly HandClock _clock = new();

    [Fact]
    public void ATremblingScreenStillGetsOneTickAPicture()
    {
        var pace = new Pace(_clock);
        var between = new HashSet<float>();
        for (var picture = 0; picture < 600; picture++)
        {
            _clock.Move(Refresh + (picture % 2 == 0 ? 0.002 : -0.002));
            Assert.Equal(1, pace.WholeTicks(5, Refresh));
            between.Add(MathF.Round(pace.Between, 3));
        }
        Assert.Single(between);
    }

    [Theory]
    [InlineData(1 / 144.0)]
    [InlineData(1 / 75.0)]
    [InlineData(0.041)]
    public void TheWorldKeepsTimeAtAnySpeedOfTheScreen(double picture)
    {
        var pace = new Pace(_clock);
        var ticks = 0;
        for (var time = 0.0; time < 10; time += picture)
        {
            _clock.Move(picture);
            ticks += pace.WholeTicks(5, Refresh);
            Assert.InRange(pace.Between, 0, 1);
        }
        Assert.InRange(ticks, 597, 603);
    }

    [Fact]
    public void AHitchIsMadeUpForInPartAndAPauseNotAtAll()
    {
        var pace = new Pace(_clock);
        _clock.Move(3);
        Assert.Equal(5, pace.WholeTicks(5, Refresh));
        _clock.Move(Refresh);
        Assert.InRange(pace.WholeTicks(5, Refresh), 1, 2);

        _clock.Move(60);
        pace.Skip();
        _clock.Move(Refresh);
        Assert.InRange(pace.WholeTicks(5, Refresh), 1, 2);
    }

    private sealed class HandClock : TimeProvider
    {
        private long _now;

        public override long TimestampFrequency => 1_000_000_000;

        public void Move(double seconds) => _now += (long)(seconds * TimestampFrequency);
        public override long GetTimestamp() => _now;
    }
}
