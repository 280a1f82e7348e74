using System.Numerics;

namespace Tidemark.Game.Tests;

public class MomentsTests
{
    [Fact]
    public void SmallJoysWaitForGreaterOnes()
    {
        using var world = TestWorld.Create();
        Moments.Current.Begin(MomentRank.Built, 1);
        Assert.Equal((1f, 1f, 0f), (Rest(MomentRank.Claim), Rest(MomentRank.Built), Rest(MomentRank.Land)));
        Moments.Current.Begin(MomentRank.Land, 2);
        world.Run(0.5f);
        Assert.Equal((1.5f, 1.5f), (Rest(MomentRank.Claim), Rest(MomentRank.Land)));
        world.Run(2);
        Assert.Equal(0, Rest(MomentRank.Claim));
    }

    /// <summary>The player may have left the level meanwhile.</summary>
    [Fact]
    public void NothingComesUpOfWhatIsGone()
    {
        using var world = TestWorld.Create();
        var (museum, hasOpened) = (world.CreateObject("Museum"), false);
        Moments.Current.Begin(MomentRank.Built, 1);
        Eye.WhenFree(museum.AddComponent<MessageHandler>(), MomentRank.Claim, Attention.None, () => hasOpened = true);
        world.Destroy(museum);
        world.Run(2);
        Assert.False(hasOpened);
    }

    [Fact]
    public void HeadlinesAreReadOneAfterTheOtherAndThenSomebodySpeaks()
    {
        using var game = UiBench.WithContent("/Hud: { prefab: GameHud }");
        var (news, hasSpoken) = (GameHudManager.Instance.Announcer, false);
        Moments.Announce("Home Island", 1);
        Moments.Announce("Level 7", 1);
        Eye.WhenFree(news, MomentRank.Claim, Attention.Headline, () => hasSpoken = true);
        game.Run(1.5f);
        Assert.Equal("Home Island", news.GetComponentInChildren<Text>()!.Value);
        game.Run(1.5f);
        Assert.Equal(("Level 7", true, false), (news.GetComponentInChildren<Text>()!.Value, news.SceneObject.IsActive, hasSpoken));
        game.Run(0.5f);
        Assert.Equal((false, true), (news.SceneObject.IsActive, hasSpoken));
    }

    [Theory]
    [InlineData(20, true)]
    [InlineData(4, false)]
    public void TheFirstCapIsHeldUpAndNamedOrCountedWhileAFoeIsNear(float distance, bool isNamed)
    {
        using var level = new PlayedLevel(content: ("Foe.scene.yaml", "/Turtle: { prefab: TurtleShellEnemy, EntityId: turtle }"));
        level.WakeUp();
        level.World.LoadScene("Foe").Roots[0].Transform.Position = level.Hero.Position + distance * Vector3.UnitZ;
        level.Run(0.1f);
        Assert.Single(Enemy.ActiveEnemies);
        InventoryResource.Create("leather_helmet", level.Hero.Position, "test");
        Assert.True(level.World.RunUntil(() => level.Save.ContainsInventoryItem("leather_helmet"), 3));
        level.Run(0.3f);
        var name = LocalizationService.Instance.GetLocalizedString("leather_helmet_name_key");
        Assert.Equal(isNamed, GameHudManager.Instance.Announcer.GetComponentInChildren<Text>(includeInactive: true)!.Value == name);
        Assert.Equal(isNamed ? [] : [1], CollectResourceCounterFactory.Instance.ActiveProducts.Select(static counter => counter.Value));
    }

    [Fact]
    public void AFossilIsNamedUnlessItIsTheFirstWhichIsIntroduced()
    {
        using var level = new PlayedLevel();
        level.WakeUp();
        level.Save.IsFirstEquippedItemWasSpawned = true;
        var (news, name) = (GameHudManager.Instance.Announcer.GetComponentInChildren<Text>(includeInactive: true)!, LocalizationService.Instance.GetLocalizedString("fossilheart_name_key"));
        Assert.False(IsNamed());
        Assert.True(IsNamed());

        bool IsNamed()
        {
            FossilResourceHoleDropController.Instance!.DropContents(level.Hero.Position, "test");
            level.Run(2);
            return news.Value == name;
        }
    }

    [Fact]
    public void WhatGrowsOnAFreedPlaceWaitsUntilTheHeroHasLeftIt()
    {
        using var level = new PlayedLevel("DistantIsland_47_Hunt", content: ("Bloom.prefab.yaml", "PopUp: { room: 2 }"));
        level.Session.RunLevel();
        level.Run(4);
        var place = level.Hero.Position;
        var bloom = level.World.Instantiate(level.World.Content.FindPrefab("Bloom")!).Transform;
        bloom.Position = place;
        level.Run(3);
        Assert.True(bloom.LocalScale.X < 0.1f);
        level.Hero.GetComponent<NavAgent>()!.Warp(place + 3 * Vector3.UnitZ);
        level.Run(1);
        Assert.Equal(Vector3.One, bloom.LocalScale);
    }

    private static float Rest(MomentRank rank) => MathF.Round(Moments.Current.Rest(rank), 2);
}
