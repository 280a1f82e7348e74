using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class NewHouseTests
{
    /// <summary>The next mission leads into the house, but begins only when the player has taken his reward.</summary>
    [Fact]
    public void WhoHasJustPaidHisHouseLooksAtItUntilHisTaskLeadsInside()
    {
        using var level = Build(0);
        level.Run(12);
        Assert.Equal(GameSaveData.LevelName, level.Save.CurrentLocation);
        level.World.Ui.Click(level.World.Find<TaskCard>()!.SceneObject.Find("Reward")!.GetComponent<LoomButton>()!);
        level.Run(2);
        Assert.Equal(GameSaveData.LevelName, level.Save.CurrentLocation);
        Assert.True(level.World.RunUntil(() => level.Save.CurrentLocation == GameSaveData.HomeName, 30), "He is not led in.");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.7f)]                                      // in the doorway
    public void WhoWantsToSeeHisNewHouseFromInsideGoesInAtOnce(float ahead)
    {
        using var level = Build(ahead);
        level.Run(3);
        level.Walk(Key.Left, 0.15f);
        level.Run(1);
        Assert.Equal(GameSaveData.LevelName, level.Save.CurrentLocation);
        level.Walk(Key.Right, 0.15f);
        level.Walk(Key.Up, 0.8f);
        Assert.Equal(GameSaveData.HomeName, level.Save.CurrentLocation);
    }

    private static PlayedLevel Build(float ahead)
    {
        var level = new PlayedLevel();
        level.SkipTo("PurchaseHome");
        new Player(level).Begin();
        level.Run(6);
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        site.Unlock();
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position + ahead * Vector3.UnitZ);
        var house = level.World.FindAll<Home>().Single().SceneObject.Find("Building")!;
        Assert.True(level.World.RunUntil(() => house.IsActive, 3), "It is not built.");
        return level;
    }
}
