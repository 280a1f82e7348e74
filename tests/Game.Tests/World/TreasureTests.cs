namespace Tidemark.Game.Tests;

public sealed class TreasureTests
{
    private static int CountStones(PlayedLevel level) => level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.PortalStoneBlue);

    [Fact]
    public void WhoLeavesTheStoneInTheChestFindsItThereAndNoSecondOne()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("DI_47_Kill_StoneGolem");
        new Player(level).Begin();
        AIEnemy? FindGolem() => level.World.FindAll<AIEnemy>().Find(foe => foe.Type == AIEnemyType.StoneGolem);
        Assert.True(level.World.RunUntil(() => FindGolem() is not null, 5));
        FindGolem()!.Health!.TakeDamage(Location.Instance!.PlayerCharacter!.Health, 100_000, critical: false, respawnAtNearestPoint: false);
        level.Run(0.2f);
        for (var visit = 0; visit < 3; visit++)
        {
            level.Restart();
            new Player(level).Begin();
            level.Run(3);
            Assert.Null(FindGolem());
            level.Visit(level.World.Find<BossChestResource>()!.Transform);
            level.Run(4);
            Assert.Equal(1, CountStones(level));
        }
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void TheRedDoorGivesALingeringGuestOneNuggetADay()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_47_Hunt_Boars_2");
        new Player(level).Begin();
        var door = level.World.Find<Secret>()!.Transform;
        var gold = Linger();
        Assert.Equal(gold, Linger());
        level.Restart(TimeSpan.FromDays(1.1));
        new Player(level).Begin();
        door = level.World.Find<Secret>()!.Transform;
        Assert.Equal(gold + 1, Linger());

        int Linger()
        {
            level.Visit(door);
            level.Run(6);
            var found = level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Gold);
            Assert.True(found > 0);
            level.Visit(level.World.Find<ShipGate>()!.Transform);
            return found;
        }
    }
}
