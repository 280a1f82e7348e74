using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

/// <summary>Each far island from the landing to its stone, in stretches.</summary>
public abstract class TradeRoadTests(ITestOutputHelper output)
{
    private const float LongestWait = 90;                   // seconds without anything new

    /// <summary>Takes the stone of the fallen boss home, to the next of the portal's three sockets.</summary>
    private protected static void BringHome(Player player, string colour)
    {
        player.TakeTreasure();
        player.Sail(GameSaveData.LevelName);
        Assert.Equal($"FindPortalStone_{colour}", player.PlayMission());
        Assert.Equal($"SetPortalStone_{colour}", player.PlayMission());
    }

    private protected void Play(string mission, int count, Action<Player, GameSaveData>? then = null, params (ResourceType Type, int Amount)[] goods)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        foreach (var (type, amount) in goods)
            level.Save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test");
        level.Restart();
        var player = new Player(level);
        player.Begin();
        for (var i = 0; i < count; i++)
        {
            player.PlayMission();
            output.WriteLine(player.ToString());
        }
        then?.Invoke(player, level.Save);
        output.WriteLine($"The longest wait was {player.LongestWait}.");
        Assert.Empty(log.Errors);
        Assert.True(player.LongestWait.Seconds < LongestWait, $"Nothing new comes for {player.LongestWait.Seconds:0} s until {player.LongestWait.Until}.");
    }
}

public sealed class DrownedReefRoadTests(ITestOutputHelper output) : TradeRoadTests(output)
{
    [Theory]
    [InlineData("DistantIsland_46_Fishing", 4)]
    [InlineData("Dynamic-PurchaseCell-Cell_R2", 4)]
    [InlineData("Dynamic-CollectResource-StoneBrick-60", 4)]
    [InlineData("DI_46_Collect_Pearls", 2)]
    public void TheHeroLearnsToSwimAndOpensTheReef(string mission, int count) => Play(mission, count);

    [Fact]
    public void TheKingOfTheReefKeepsTheRedStone() => Play("DI_46_Kill_Cthulhu", 1, (player, _) => BringHome(player, "Red"));
}

public sealed class BoarwoodRoadTests(ITestOutputHelper output) : TradeRoadTests(output)
{
    [Theory]
    [InlineData("DistantIsland_47_Hunt", 5)]
    [InlineData("Dynamic-PurchaseCell-Cell_B2", 4)]
    [InlineData("DI_47_Hunt_Boars_2", 4)]
    [InlineData("Dynamic-PurchaseCell-Cell_B4", 2)]
    public void TheHeroBecomesAHunter(string mission, int count) => Play(mission, count);

    [Fact]
    public void TheStoneGolemKeepsTheBlueStone() => Play("DI_47_Kill_StoneGolem", 1, (player, _) => BringHome(player, "Blue"));
}

public sealed class GoldfieldsRoadTests(ITestOutputHelper output) : TradeRoadTests(output)
{
    [Theory]
    [InlineData("DistantIsland_48_Farm", 4)]
    [InlineData("Dynamic-PurchaseCell-Cell_G2", 4)]
    [InlineData("Dynamic-CollectResource-Egg-8", 4)]
    public void TheHeroBringsTheFarmToLife(string mission, int count) => Play(mission, count);

    [Fact]
    public void BreadOpensTheBurntField() => Play("Dynamic-PurchaseCell-Cell_G5", 3, goods: (ResourceType.Bread, 20));

    [Fact]
    public void TheScarecrowKingKeepsTheGreenStone() => Play("DI_48_Kill_ScarecrowKing", 1, (player, _) => BringHome(player, "Green"));
}

public sealed class StoneVoyageTests
{
    [Theory]
    [InlineData("Red", "DistantIsland_46_Fishing")]
    [InlineData("Blue", "DistantIsland_47_Hunt")]
    [InlineData("Green", "DistantIsland_48_Farm")]
    public void TheShipLeadsToTheIslandOfTheNextStone(string colour, string island)
    {
        using var level = new PlayedLevel();
        level.SkipTo($"FindPortalStone_{colour}");
        var player = new Player(level);
        player.Begin();
        Assert.NotEmpty(level.World.Find<HintArrowFactory>()!.ActiveProducts);
        player.Sail(island);
    }

    [Fact]
    public void WhoHasNoSeaChartIsLedToWhereItIsSoldAndThenToTheShip()
    {
        using var level = new PlayedLevel();
        level.SkipTo("FindPortalStone_Red");
        level.Save.Backpack.RemoveResource(ResourceType.Map, int.MaxValue, "test");
        foreach (var part in Nearest.ChartSale!.ResourceSets)
            level.Save.AddResource(ResourceStorage.PlayerStorageName, part.Type, part.Count, "test");
        var player = new Player(level);
        player.Begin();
        player.Rest(6);
        Assert.Equal(Nearest.ChartSale.Transform.Position, level.World.Find<HintArrow>()!.Goal);
        // A stone needs no wood.
        Assert.Equal("first_thing_key", FindTask());
        level.Save.Backpack.AddResource(ResourceType.Map, 1, "test");
        player.Rest(1);
        Assert.Equal("findportalstone_red_key", FindTask());
        Assert.Equal(level.World.Find<ShipGate>()!.Trigger!.Transform.Position, level.World.Find<HintArrow>()!.Goal);

        string FindTask() => level.Session.GetComponentInChildren<TaskCard>(includeInactive: true)!.GetComponentsInChildren<LocalizedTextModule>(includeInactive: true).First().Key;
    }
}
