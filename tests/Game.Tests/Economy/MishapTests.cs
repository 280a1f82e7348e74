namespace Tidemark.Game.Tests;

/// <summary>What can go wrong while he works and pays. Nothing may be lost by it, or stay stuck.</summary>
public sealed class MishapTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFallenHeroPaysNothingAndGoesOnWhereHeGetsUp(bool getsUpElsewhere)
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 20, "test");
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Ticket, 1, "test");
        level.World.CreateObject("Camp").AddComponent<PlayerCharacterRespawnPoint>();
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_02")[0];
        level.Visit(site.Transform);
        var hero = Location.Instance!.PlayerCharacter!;
        hero.Health.TakeDamage(null, float.MaxValue, false, getsUpElsewhere);
        var paid = site.ResourceStorage.GetResourcesTotal();
        level.Run(3);
        Assert.InRange(paid, 1, 10);
        Assert.Equal(paid, site.ResourceStorage.GetResourcesTotal());

        level.World.Ui.Click(level.World.Find<RevivePlayerScreen>()!.GetComponentInChildren<TicketRewardedVideoButtonModule>()!.SceneObject.Find("Ticket")!.GetComponent<Button>()!);
        level.Run(5);
        Assert.True(hero.Health.Alive);
        Assert.Equal(getsUpElsewhere ? paid : 20, site.ResourceStorage.GetResourcesTotal());
    }

    [Fact]
    public void WhoQuitsAtTheTideLineBeginsAgainOnLand()
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        foreach (var site in IslandMissionsSet.Instance!.Receivers.Where(site => site.SceneObject.IsActiveInHierarchy).ToList())
        {
            level.Visit(site.Transform);
            Assert.True(level.World.Navigation.TrySample(Location.Instance!.StoredPlayerCurrentPosition, 0.3f, NavMeshLayerMask.Walkable, out _), site.ProductId);
        }
    }

    [Fact]
    public void NobodyWaitsForADayThatTheClockHasTakenBack()
    {
        using var island = new PlayedIsland("""
            /Palm: { prefab: Palm, position: 0 0 1 }
            /Managers: { ResourceSpawnPointManager: }
            /Shore: { EntityId: Shore, Zone:, /A: { EntityId: A, ResourceSpawnPoint:, position: -10 0 0 } }
            """);
        var (palm, spot) = (island.Get<ResourceEmitter>("Palm"), island.Get<ResourceSpawnPoint>("Shore/A"));
        island.WalkTo(0, 0);
        island.Run(4);
        island.WalkTo(-10, 0);
        island.Run(1);
        Assert.Equal((0f, false), (palm.Health, spot.Active));
        island.World.Clock.SkipCalendar(TimeSpan.FromDays(-400));
        island.WalkTo(0, -30);
        island.Run(130);
        Assert.Equal((palm.InitialHealth, true), (palm.Health, spot.Active));
    }
}
