namespace Tidemark.Game.Tests;

/// <summary>What can go wrong while the hero works and pays. Nothing may be lost by it, or stay stuck.</summary>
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
        level.Walk(Key.Up, 0.1f);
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
    public void TwoPayOneAfterTheOtherAndNothingTwice()
    {
        using var island = new PlayedIsland("""
            /Pad: { prefab: SitePad, EntityId: House, LimitedResourceReceiver: { productId: House } }
            /Friend: { position: 0 0 -50, layer: Player, RigidBody:, CapsuleCollider: { radius: 0.4, height: 1.8, center: 0 0.9 0 }, EntityId: Friend, ResourceStorage:, ResourceCollector: }
            """);
        var (site, friend) = (island.Get<LimitedResourceReceiver>("Pad"), island.Get<ResourceCollector>("Friend"));
        friend.ResourceStorage.AddResource(ResourceType.Wood, 20);
        island.Carry(ResourceType.Wood, 4);
        island.WalkTo(0.3f, 0);
        friend.Transform.Position = new(-0.3f, 0, 0);
        island.Run(4);
        Assert.Equal((true, 0, 9, 30), (site.IsFull, island.Bag(ResourceType.Wood), friend.ResourceStorage.GetResource(ResourceType.Wood), island.Save.XP));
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
