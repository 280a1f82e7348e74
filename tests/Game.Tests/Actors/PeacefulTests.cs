using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class PeacefulTests
{
    [Fact]
    public void AHenRunsFromTheHeroAndCalmsDown()
    {
        using var wilds = new PlayedWilds("/Hen: { prefab: ChickenAnimal }");
        var hen = wilds.Get<AIFarmAnimal>("Hen");
        wilds.Run(0.5f);
        wilds.HeroLeapsTo(hen.Transform.Position.X + 1, hen.Transform.Position.Z);
        wilds.Run(0.1f);
        Assert.True(hen.HasVisibleEnemies);
        wilds.Run(2);
        Assert.False(hen.HasVisibleEnemies);
        Assert.True(wilds.FromHero(hen) > 3);
        wilds.Run(2);
        Assert.Equal(1, hen.NavMeshAgent.Speed);
    }

    [Fact]
    public void AGullLeavesItsPerchForAFreeOne()
    {
        using var wilds = new PlayedWilds("/Perch: { BirdPoint, at: [0 1 0, 8 1 8, -8 1 8] }\n/Place: { HuntingPlace: { birdCount: 1 }, at: [0 0, 0 0] }");
        wilds.Run(0.2f);
        var gulls = BirdFactory.Instance.ActiveProducts;
        Assert.Equal(2, gulls.Count);
        Assert.Equal(2, BirdPoint.GetInstances().Count(perch => perch.CurrentBird is not null));

        var place = gulls[0].Transform.Position;
        wilds.HeroLeapsTo(place.X, place.Z);
        wilds.Run(3);
        Assert.True(Vector3.Distance(place, gulls[0].Transform.Position) > 5);
        Assert.False(gulls[0].HasVisibleEnemies);
    }

    [Fact]
    public void AHuntersShotBuysAMomentOfQuiet()
    {
        using var wilds = new PlayedWilds("/Perch: { BirdPoint, at: [8 1 8, -8 1 8] }\n/Place: { HuntingPlace: { birdCount: 1 } }");
        var respawn = GameSettings.Instance.WildAnimalRespawnTimeout;
        wilds.Run(respawn + 5);
        BirdFactory.Instance.ActiveProducts[0].Health!.TakeDamage(null, 1000, false, false);
        wilds.Run(respawn - 1);
        Assert.Empty(BirdFactory.Instance.ActiveProducts);
        wilds.Run(2);
        Assert.Single(BirdFactory.Instance.ActiveProducts);
    }

    /// <summary>Only the hero may walk through a chest, or he would stick at every chest that he leaves closed.</summary>
    [Theory]
    [InlineData("SheepAnimal")]
    [InlineData("WildBoarAnimal")]
    [InlineData("Person")]
    [InlineData("Worker")]
    [InlineData("Crab")]
    public void NobodyPutsHisHeadIntoAChest(string prefab)
    {
        const string Crab = "NavAgent: { speed: 1.4 }, Stroller: { range: 0 }";
        const float Room = 1.2f;
        using var wilds = new PlayedWilds($"/Chest: {{ prefab: CoinChest }}\n/Walker: {{ {(prefab == "Crab" ? Crab : $"prefab: {prefab}")}, position: -4 0 }}");
        wilds.Run(1);
        var walker = wilds.Get<NavAgent>("Walker");
        var isPast = wilds.World.RunUntil(() =>
        {
            walker.SetDestination(new Vector3(4, 0, 0));
            Assert.True(walker.Transform.Position.Length() > Room);
            return walker.Transform.Position.X > 3;
        }, 20);
        Assert.True(isPast);
    }

    [Fact]
    public void ASettlerWhoCannotReachAPlaceGoesSomewhereElse()
    {
        // Most of the places he thinks of lie beyond the wall.
        using var wilds = new PlayedWilds("/Settler: { prefab: Person, AINPC: { areaRadius: 18 } }\n/Wall: { NavObstacle: { size: 40 2 1 }, at: [0 2, 0 -2] }");
        var settler = wilds.Get<AINPC>("Settler");
        var stops = new HashSet<int>();
        for (var i = 0; i < 90; i++)
        {
            wilds.Run(1);
            if (settler.NavMeshAgent.Velocity == Vector3.Zero)
                stops.Add((int)MathF.Round(settler.Transform.Position.X));
        }
        Assert.True(stops.Count > 3, "He got stuck.");
    }

    [Fact]
    public void ARaiderVisitsFullStoragesOnly()
    {
        const string raid = """
            /Full: { position: 8 8, EntityId: full, ResourceStorage:, AIStorage: { resourceStorage: ., targetPoints: /Door }, /Door: { position: 0 0 -1 } }
            /Empty: { position: -8 8, EntityId: empty, ResourceStorage:, AIStorage: { resourceStorage: ., targetPoints: /Door }, /Door: { position: 0 0 -1 } }
            /Raider: { prefab: Raider }
            """;
        using var wilds = new PlayedWilds(raid);
        var raider = wilds.Get<AISurfaceEnemy>("Raider");
        wilds.Run(3);
        Assert.Equal(Vector3.Zero, raider.Transform.Position with { Y = 0 });
        wilds.Save.AddResource("full", ResourceType.Wood, 5, "test");
        wilds.Run(9);
        Assert.InRange(Vector3.Distance(new Vector3(8, 0, 7), raider.Transform.Position), 0, 1);
    }

    [Fact]
    public void AgentsOfAGroupHaveDifferentRanks()
    {
        using var wilds = new PlayedWilds("/Hen: { NavAgent:, AIAgentPriority: 50, at: [0 0, 1 0, 2 0, 3 0] }");
        int Rank(string hen) => wilds.Get<NavAgent>(hen).Priority;
        Assert.Equal((51, 52, 53, 54), (Rank("Hen"), Rank("Hen 2"), Rank("Hen 3"), Rank("Hen 4")));
    }
}
