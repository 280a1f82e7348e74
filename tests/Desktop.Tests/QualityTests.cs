using Tidemark.Desktop.Rendering;

namespace Tidemark.Desktop.Tests;

public sealed class QualityTests
{
    // What a picture takes at each step, from the best to the fastest.
    private static readonly double[] SlowMachine = [110, 70, 40, 24, 9];

    [Fact]
    public void ASlowMachineSettlesWherePicturesAreSmooth()
    {
        var pilot = new QualityPilot(first: 0);
        Draw(pilot, seconds: 20, SlowMachine);
        Assert.Equal(3, pilot.Step);
        Draw(pilot, seconds: 600, SlowMachine);
        Assert.Equal(3, pilot.Step);
    }

    [Fact]
    public void PicturesGetBetterAgainWhenABusyMachineHasTime()
    {
        var pilot = new QualityPilot(first: 0);
        Draw(pilot, seconds: 20, [.. SlowMachine.Select(time => time * 3)]);
        Assert.Equal(4, pilot.Step);
        Draw(pilot, seconds: 60, [.. SlowMachine.Select(time => time / 12)]);
        Assert.Equal(0, pilot.Step);
    }

    [Fact]
    public void ABetterStepThatDoesNotLastIsTriedEverMoreSeldom()
    {
        // One step is quick, the better one far too slow, which nobody can know without trying.
        double[] times = [90, 3, 3, 3, 3];
        var pilot = new QualityPilot(first: 1);
        var changes = Draw(pilot, seconds: 1200, times);
        Assert.InRange(changes, 2, 14);
    }

    private static int Draw(QualityPilot pilot, double seconds, double[] times)
    {
        var changes = 0;
        for (var time = 0d; time < seconds * 1000;)
        {
            var step = pilot.Step;
            pilot.Watch(times[step]);
            time += Math.Max(times[step], 16.7);
            changes += step != pilot.Step ? 1 : 0;
        }
        return changes;
    }
}
