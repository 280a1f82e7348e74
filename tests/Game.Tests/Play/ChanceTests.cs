namespace Tidemark.Game.Tests;

/// <summary>Some minutes of random input. <c>benchmarks -- chance</c> plays it for an hour.</summary>
public sealed class ChanceTests
{
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 7)]
    public void NothingThatAMonkeyDoesBreaksTheGame(int seed, int missions)
    {
        using var level = new PlayedLevel(seed: seed);
        using var ordeal = new Ordeal(level, seed);
        ordeal.Advance(missions);
        ordeal.Play(180, restarts: true);
        ordeal.Advance(1);
        Assert.Empty(ordeal.Referee.Faults);
    }

    [Fact]
    public void TheOrdealNoticesWhatIsBroken()
    {
        using var level = new PlayedLevel();
        using var ordeal = new Ordeal(level, seed: 1);
        ordeal.Advance(0);
        level.Save.SetMoney(-1, "");
        level.World.FindAll<LocalizedTextModule>()[0].SetKey("unwritten_key", forceUpdateView: true);
        ordeal.Referee.Look();
        Assert.Contains(ordeal.Referee.Faults, fault => fault.Contains("less than nothing", StringComparison.Ordinal));
        Assert.Contains(ordeal.Referee.Faults, fault => fault.Contains("reads 'unwritten_key'", StringComparison.Ordinal));

        level.World.Clock.Pause(this);
        Assert.StartsWith("The game stands still.", Assert.Throws<StuckException>(() => ordeal.Advance(0)).Message, StringComparison.Ordinal);
    }
}
