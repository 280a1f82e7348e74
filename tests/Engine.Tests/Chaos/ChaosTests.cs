namespace Tidemark.Engine.Tests.Chaos;

/// <summary>The game switches, moves, copies and destroys things in the middle of everything. No order of that may harm the world.</summary>
public sealed class ChaosTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void AnythingMayHappenInsideAnyCallback(int seed)
    {
        // An error or a callback at the wrong time ends the run. The same seed has to bring the same end.
        Assert.Equal(Play(seed), Play(seed));
    }

    private static string Play(int seed)
    {
        using var play = new ChaosPlay(seed);
        play.Run(400);
        return play.Describe();
    }
}
