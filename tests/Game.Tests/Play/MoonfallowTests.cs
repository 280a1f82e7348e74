using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class MoonfallowTests(ITestOutputHelper output) : WildRoad(output)
{
    [Fact]
    public void APlayerReapsBetweenTwoTides() => Play("DistantIsland_54_Grain", Missions);

    [Fact]
    public void TheBellRingsSecondsBeforeTheSeaComes()
    {
        const float Ground = -0.25f, Turn = 41;             // metres, seconds
        using var level = new PlayedLevel();
        level.SkipTo("DI_54_Build_Factory");
        new Player(level).Begin();
        var (bell, waters) = (level.World.Find<TideBell>()!.GetComponent<Animator>()!, level.World.FindAll<DamageZone>().ConvertAll(cold => cold.Transform.Parent!));
        Assert.True(level.World.RunUntil(() => bell.CurrentState().Name == "Ring", Turn), "The bell does not ring.");
        var start = level.World.Clock.Time;
        Assert.True(level.World.RunUntil(() => waters.Exists(water => water.Position.Y > Ground), Turn));
        Assert.InRange(level.World.Clock.Time - start, 2, 4);
        Assert.True(Nearest.Hurts(waters.Find(static water => water.Position.Y > Ground)!.Position with { Y = Ground }), "The arrow still leads there.");
    }
}
