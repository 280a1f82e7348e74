using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class WeaponTests
{
    private static string InHand(Arena arena) =>
        Assert.Single(arena.Hero.GetComponentsInChildren<CharacterWeapon>(), weapon => weapon.SceneObject.IsActiveInHierarchy).Id;

    private static Arena Hunt(string scene) => new($"/Creatures: {{ prefab: CreaturePools, BirdFactory: Grouse }}\n{scene}", prepare: save =>
    {
        save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
        save.UnlockUpgrade(UpgradeType.HuntTool);
    });

    [Fact]
    public void TheBowStaysInHisHandAsLongAsThereIsSomethingToHunt()
    {
        using var arena = Hunt("/Boar: { prefab: WildBoarAnimal, position: 6 0 0, NavAgent: { enabled: false } }");
        arena.Arm("wooden_sword");
        arena.World.Input.Hold(Key.Down);               // who walks does not shoot
        arena.Run(0.1f);
        Assert.Equal("hunting_bow", InHand(arena));
        arena.Arm("iron_sword");
        Assert.Equal("hunting_bow", InHand(arena));
        arena.Run(3);
        Assert.Equal("iron_sword", InHand(arena));
    }

    [Theory]
    [InlineData(1, false)]          // there it sees him, and flies on at once
    [InlineData(5, true)]
    public void OnlyABirdThatSettlesCallsForTheBow(float distance, bool isTaken)
    {
        using var arena = Hunt($"/Perch: {{ BirdPoint, at: [{distance} 0 0, 30 0 0] }}");
        arena.Arm("wooden_sword");
        Bird.Create(BirdType.Default, BirdPoint.GetInstances().MaxBy(static perch => perch.Transform.Position.X)!);
        Assert.Equal(isTaken, arena.World.RunUntil(() => InHand(arena) == "hunting_bow", 15));
    }

    [Fact]
    public void WhoBuysHisFirstBowAmongBoarsHuntsThemAtOnce()
    {
        using var arena = new Arena(
            "/Creatures: { prefab: CreaturePools }\n/Boar: { prefab: WildBoarAnimal, position: 6 0 0, NavAgent: { enabled: false } }",
            prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_sword");
        arena.Run(0.2f);
        Assert.Equal("wooden_sword", InHand(arena));
        arena.Save.UnlockUpgrade(UpgradeType.HuntTool);
        Assert.Equal("hunting_bow", InHand(arena));
    }

    [Theory]
    [InlineData(Key.Right, false, true)]
    [InlineData(Key.Left, false, false)]
    [InlineData(Key.Right, true, false)]
    public void OnlyWhoWalksUpToABoarReadsThatHeLacksABow(Key key, bool works, bool isTold)
    {
        using var arena = new Arena("/Creatures: { prefab: CreaturePools }\n/Boar: { prefab: WildBoarAnimal, position: 6 0 0, NavAgent: { enabled: false } }");
        arena.Run(2);
        Assert.Empty(MessageInfoFactory.Instance.ActiveProducts);
        if (works)
            Doings.Current.NoteBlow();
        arena.World.Input.Hold(key);
        arena.Run(1);
        Assert.Equal(isTold ? 1 : 0, MessageInfoFactory.Instance.ActiveProducts.Count);
    }

    [Theory]
    [InlineData("tide_blade", 1.5f)]
    [InlineData("trident_bow", 6)]
    [InlineData("crossbow", 6)]
    public void NobodyIsWorseOffWithTheTridentThatHeTakesUpForAKing(string own, float distance)
    {
        Assert.InRange(Strike(""), 1, Strike("/Awe: { layer: PlayerTrigger, SphereCollider: { radius: 9, isTrigger: true }, AIAnimalThreatTrigger: { equipmentToUse: trident_tool, startHunt: true } }"));

        float Strike(string scene)
        {
            using var arena = new Arena(scene, prepare: save =>
            {
                save.UnlockUpgrade(UpgradeType.PlayerAttackPower);
                save.UnlockUpgrade(UpgradeType.TridentTool);
            });
            arena.Arm(own);
            arena.Run(0.2f);
            Assert.Equal(scene.Length > 0 ? "trident_tool" : own, InHand(arena));
            var king = arena.AddFoe(0, distance, health: 100_000);
            arena.Run(12);
            return 100_000 - king.Value;
        }
    }

    [Fact]
    public void TheGroundShowsTheReachOfABowOnlyWhileAFoeIsNear()
    {
        using var arena = new Arena(prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_bow");
        var foe = arena.AddFoe(3, 0, health: 10000);
        foe.SceneObject.AddComponent<Enemy>();
        var ring = arena.Hero.SceneObject.Find("Fight/Ranged/Ring")!;
        foreach (var (x, isShown) in new[] { (3, true), (40, false), (4, true) })
        {
            foe.Transform.Position = new Vector3(x, 0, 0);
            arena.Run(2);
            Assert.Equal((x, isShown), (x, ring.IsActiveInHierarchy));
        }
    }

    /// <summary>The grass beside a beach would hide half of a ring that lies on the sand.</summary>
    [Fact]
    public void TheRingOfABowLiesOnTheHighestGroundItTouchesButOnNoCliff()
    {
        using var arena = new Arena(prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        arena.Arm("wooden_bow");
        arena.AddFoe(3, 0, health: 10000).SceneObject.AddComponent<Enemy>();
        var ring = arena.Hero.SceneObject.Find("Fight/Ranged/Ring")!.Transform;
        var feet = arena.Hero.Transform;
        foreach (var (below, rise) in new[] { (0f, 0f), (0.4f, 0.4f), (3f, 0f) })
        {
            ring.Parent!.Position = feet.Position - below * Vector3.UnitY;
            arena.Run(1);
            Assert.Equal(rise, ring.Position.Y - ring.Parent.Position.Y, 0.1f);
        }
    }

    [Fact]
    public void WhatHePutsOnInTheWaterHeHoldsAshore()
    {
        using var arena = Hunt("");
        arena.Arm("wooden_sword");
        arena.Hero.FisherState = true;
        arena.Arm("wooden_bow");
        arena.Hero.FisherState = false;
        Assert.Equal("wooden_bow", InHand(arena));
    }

    [Fact]
    public void ABirdOnItsPerchCanBeShotAndItsMeatComesToTheHunter()
    {
        using var arena = Hunt("/Perch: { BirdPoint, position: 5.2 5.4 0 }\n/Place: { HuntingPlace: { birdCount: 1 } }");
        Assert.True(arena.World.RunUntil(() => arena.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Meat) > 0, 15), "He gets nothing.");
        Assert.True(arena.Hero.Transform.Position.Length() < 0.5f);
    }

    [Theory]
    [InlineData("/House: { position: 0 0 3, NavObstacle: { size: 3.6 3 3 }, Cover: . }", 0, 5.4f, false)]
    [InlineData("/Corner: { position: 2.25 0 -1.1, NavObstacle: { size: 3.6 3 3 }, Cover: . }", 1, 0.85f, true)]
    [InlineData("/Grove: { prefab: Palm, at: [0 2, 0 3.5, 0.5 2.8] }", 0, 5.4f, true)]
    public void HeShootsAtNobodyBehindAHouseButAroundItsCornerAndThroughTrees(string scene, float x, float z, bool isHit)
    {
        using var arena = new Arena(scene, prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        var foe = arena.AddFoe(x, z, health: 10000);
        arena.Arm("crossbow");
        arena.Run(3);
        Assert.Equal(isHit, foe.Value < 10000);
    }

    [Fact]
    public void WhoStandsInsideALargeTurnedBodyStrikesIt()
    {
        using var arena = new Arena(
            "/Arm: { layer: Player, RigidBody:, position: 0.7 0 0.9, rotation: 33, BoxCollider: { size: 5 4 5, center: 0 1 0 }, CharacterHealth: { id: Enemy } }",
            prepare: save => save.UnlockUpgrade(UpgradeType.PlayerAttackPower));
        var arm = arena.Get<CharacterHealth>("Arm");
        arm.SetParameters(100, 0);
        arena.Arm("wooden_sword");
        arena.Run(2);
        Assert.True(arm.Value < 100);
    }
}
