using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class PortalTests
{
    private const string Islet = "/Islet: { prefab: PortalIslet }\n/Hud: { prefab: GameHud }\n/Island: { IslandMissionsSet: { resourceReceivers: ~/* } }\n";

    [Fact]
    public void ThreeStonesOpenThePortalForEver()
    {
        using var island = new PlayedIsland(Islet);
        var (portal, socket) = (island.Get<Animator>("Islet/Portal"), island.Get<LimitedResourceReceiver>("Islet/Socket"));
        island.Carry(ResourceType.PortalStoneRed, 1);
        island.WalkTo(0, -2);
        island.Run(2);
        Assert.Equal((true, false, false), (Shines(island, "red"), Shines(island, "blue"), Shines(island, "star")));
        island.WalkTo(0, -8);
        island.Carry(ResourceType.PortalStoneBlue, 1);
        island.Carry(ResourceType.PortalStoneGreen, 1);
        island.WalkTo(0, -2);
        Assert.True(island.World.RunUntil(() => socket.IsFull && Shines(island, "star"), 5));
        Assert.Equal("Open", portal.CurrentState().Name);

        using var later = new PlayedIsland(Islet, island.Leave());
        later.Run(0.1f);
        Assert.Equal("Opened", later.Get<Animator>("Islet/Portal").CurrentState().Name);
        Assert.True(Shines(later, "red") && Shines(later, "star"));
    }

    [Fact]
    public void WhoWalksIntoTheOpenPortalLearnsThatItTakesALiftAndThenComesDown()
    {
        using var level = new PlayedLevel();
        level.SkipTo("GateToUndergroundLevel");
        new Player(level).Begin();
        WalkIn(level);
        Assert.True(level.World.RunUntil(IsTold, 3));
        level.Run(3);
        Assert.True(IsTold(), "He still stands before it.");
        Assert.Equal(GameSaveData.LevelName, level.Game.CurrentLevelName);
        level.World.FindAll<UnlockableByResource>().Find(static site => site.Receiver?.ProductId == "GateToUndergroundLevel")!.Purchase();
        WalkIn(level);
        level.Run(0.5f);
        level.Walk(Key.Up, 0.2f);
        level.Run(3.5f);
        Assert.Equal(GameSaveData.UndergroundLevelName, level.Game.CurrentLevelName);
    }

    /// <summary>The hero has just set the last stone into the portal.</summary>
    [Fact]
    public void WhoStandsBeforeThePortalWhenItOpensLearnsThatOnceHeWalksOn()
    {
        using var level = new PlayedLevel();
        level.SkipTo("GateToUndergroundLevel");
        new Player(level).Begin();
        var star = level.World.Find<CrystalPortal>()!.SceneObject.Find("Lines/star")!;
        star.SetActive(false);
        WalkIn(level);
        level.Run(1);
        star.SetActive(true);
        Assert.False(level.World.RunUntil(IsTold, 3));
        level.Walk(Key.Up, 0.5f);
        Assert.True(level.World.RunUntil(IsTold, 3));
    }

    private static bool IsTold() => MessageFactory.Instance.ActiveProducts.Any(static speech =>
        speech.GetComponentInChildren<Text>()!.Value == LocalizationService.Instance.GetLocalizedString("portal_deep_key"));

    private static void WalkIn(PlayedLevel level)
    {
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.Find<CrystalPortal>()!.Transform.Position - (3 * Vector3.UnitZ));
        level.Walk(Key.Up, 1);
    }

    private static bool Shines(PlayedIsland island, string line) => island.Get<Transform>("Islet/Lines/" + line).SceneObject.IsActive;
}
