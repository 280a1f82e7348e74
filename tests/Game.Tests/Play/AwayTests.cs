namespace Tidemark.Game.Tests;

public sealed class AwayTests
{
    private const string Store = "Storehouse";

    /// <summary>What the screens promise: six pieces a minute from everyone, and a gem every 72 seconds until five lie there.</summary>
    [Fact]
    public void EightHoursAwayPayWhatWasPromised()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_Armory");
        new Player(level).Begin();
        var (wood, gems) = (Hut(level, 1), Hut(level, 2));
        wood.SwitchResourceCollector(AIResourceCollectorType.WoodCollector);
        gems.SwitchResourceCollector(AIResourceCollectorType.AgateCollector);
        level.Save.SetResourcesLimit(Store, 5000);         // more than fits into a new one
        level.Run(1);
        var before = level.Save.GetResource(Store, ResourceType.Wood);
        level.Restart(TimeSpan.FromHours(8));
        level.Run(0.5f);
        Assert.InRange(level.Save.GetResource(Store, ResourceType.Wood) - before, 8 * 60 * 6, 8 * 60 * 6 + 2);
        Assert.Equal(5, level.Save.GetResource("SapphireMine", ResourceType.Sapphire));
    }

    [Theory]
    [InlineData(-365)]
    [InlineData(365)]
    public void AClockThatJumpsByAYearNeitherTakesNorBreaksAnything(int days)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("Build_Armory");
        new Player(level).Begin();
        Hut(level, 1).SwitchResourceCollector(AIResourceCollectorType.WoodCollector);
        level.Run(1);
        level.Restart(TimeSpan.FromDays(days));
        level.Run(1);
        Assert.Equal(days < 0 ? 0 : 500, level.Save.GetResource(Store, ResourceType.Wood));
        Assert.Equal(AIResourceCollectorType.WoodCollector, Hut(level, 1).ActiveResourceCollectorType);
        // The next hour is paid again.
        level.Save.RemoveResource(Store, ResourceType.Wood, 500, "test");
        level.Restart(TimeSpan.FromHours(1));
        level.Run(1);
        Assert.InRange(level.Save.GetResource(Store, ResourceType.Wood), 360, 362);
        Assert.Empty(log.Errors);
    }

    private static SettlementWorkersHandler Hut(PlayedLevel level, int number) => level.World.FindAll<SettlementWorkersHandler>().Find(house => house.GetComponent<EntityId>()!.Id == $"SettlementHut{number}")!;
}
