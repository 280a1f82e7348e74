using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class VoyageTests
{
    private const string Home = GameSaveData.LevelName, CoralCrown = "Princess_Island";

    [Fact]
    public void TheShipSailsToCoralCrownAndHome()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("Free_Princess");
        var player = new Player(level);
        player.Begin();
        player.Sail(CoralCrown);
        player.Rest(1);
        Assert.Equal(CoralCrown, level.Save.CurrentLocation);
        var pier = level.Hero.Position;
        // What grows right here is not said to come from afar.
        Assert.Equal("island_collect_tip_key", new ResourceTip(ResourceType.Banana).TextKey);
        player.Sail(Home);
        player.Rest(1);
        Assert.Equal(Home, level.Save.CurrentLocation);
        // Nobody asks him about an island that he knows.
        player.Sail(CoralCrown);
        player.Rest(1);
        Assert.NotEqual(pier, level.Hero.Position);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void TheShipSailsHomeFromAFarIsland()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("DistantIsland_50_Cactus");
        var player = new Player(level);
        player.Begin();
        player.Sail(Home);
        player.Rest(1);
        Assert.Equal(Home, level.Save.CurrentLocation);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void WhoeverIsCutOffOnTheWayStandsOnHisLastIslandWithAllHeHad()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Free_Princess");
        new Player(level).Begin();
        var charts = CountCharts();
        SetSail(CoralCrown);
        level.Run(0.8f);
        level.Restart(isKilled: true);
        Expect(Home);

        // An island that cannot be loaded.
        new Player(level).Begin();
        SetSail("DistantIsland_00_Nowhere");
        Assert.True(level.World.RunUntil(() => Location.Instance is null, 10));
        Assert.True(level.World.RunUntil(() => Location.WasPlayerSpawned, 10));
        Expect(Home);

        void SetSail(string island) => level.World.Find<ShipGate>()!.GoToIsland(island, Location.Instance!.PlayerCharacter!, level.Hero.Position, null);

        void Expect(string island)
        {
            Assert.Equal(island, Location.Instance!.LevelName);
            Assert.Equal(charts, CountCharts());
            Assert.True(Location.Instance.PlayerCharacter!.Agent.IsOnMesh);
        }

        int CountCharts() => level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Map);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AKeyEndsTheFarewellOfTheFirstVoyage(bool isPressed)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Free_Princess");
        new Player(level).Begin();
        // He chooses the island with a key, too.
        level.World.Input.Hold(Key.Enter);
        level.Run(0.01f);
        level.World.Find<ShipGate>()!.GoToIsland(CoralCrown, Location.Instance!.PlayerCharacter!, level.Hero.Position, null);
        level.Run(1);
        level.World.Input.Release(Key.Enter);
        if (isPressed)
            level.World.Input.Hold(Key.Space);
        level.Run(2.5f);
        Assert.Equal(isPressed ? CoralCrown : Home, level.Save.CurrentLocation);
    }

    [Fact]
    public void TheHeroWearsOnDeckWhatHeWoreAshore()
    {
        using var level = new PlayedLevel("DistantIsland_50_Cactus");
        level.WakeUp();
        foreach (var id in (string[])["iron_sword", "steel_helmet", "leather_armor", "mantle_red", "wooden_shield"])
        {
            var item = new EquipmentItem(id, ItemRarity.Common, 1);
            level.Save.CollectItem(item, "", ignoreTutorial: true);
            level.Save.EquipItem(item);
        }
        var (ship, hero) = (level.World.Find<ShipGate>()!, Location.Instance!.PlayerCharacter!);
        var worn = Worn(hero);
        Assert.Equal(5, worn.Length);
        ship.GoToIsland(Home, hero, hero.Transform.Position, null);
        level.Run(0.2f);
        Assert.Equal(worn, Worn(ship));

        static string[] Worn(Component place) => [.. place.GetComponentsInChildren<CharacterInventoryItem>().Select(item => item.Id).Where(id => id.Length > 0).Order()];
    }

    [Fact]
    public void WhoComesBackToAFinishedIslandIsShownTheShip()
    {
        const string Last = "DI_52_Light_Lamp_4";
        using var level = new PlayedLevel();
        level.SkipTo(Last);
        level.Save.TutorialWasCompletedInternal(Last);
        level.Restart();
        new Player(level).Begin();
        var arrow = Assert.Single(HintArrowFactory.Instance.ActiveProducts);
        Assert.Equal(level.World.Find<ShipGate>()!.Trigger!.Transform.Position, arrow.Goal);
    }

    [Fact]
    public void WhoHasClosedTheChartAndWalksOnSeesItAgain()
    {
        using var level = new PlayedLevel("DistantIsland_50_Cactus");
        level.WakeUp();
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.Find<ShipGate>()!.Trigger!.Transform.Position + 6 * Vector3.UnitZ);
        level.Walk(Key.Down, 2);
        Assert.True(IsOpen(), "The ship asks for nothing.");
        level.Run(1);
        level.World.Ui.Click(UIScreenLayout.FindScreen<IslandsMapScreen>()!.SceneObject.Find("Close")!.GetComponent<LoomButton>()!);
        level.Run(3);
        Assert.False(IsOpen());
        level.Walk(Key.Down, 1.5f);
        Assert.True(IsOpen(), "She does not ask again.");

        // If he has been ashore meanwhile, he need not press on.
        level.Run(1);
        level.World.Ui.Click(UIScreenLayout.FindScreen<IslandsMapScreen>()!.SceneObject.Find("Close")!.GetComponent<LoomButton>()!);
        level.Run(1);
        level.Walk(Key.Up, 1);
        level.Walk(Key.Down, 1.2f);
        level.Run(0.5f);
        Assert.True(IsOpen(), "She does not ask him when he comes back.");

        static bool IsOpen() => UIScreenLayout.IsOpen<IslandsMapScreen>();
    }

    [Fact]
    public void WhoeverQuitsInHisBoatIsAshoreAfterwards()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Collect_Fish_1");
        var player = new Player(level);
        player.Begin();
        player.Board();
        level.Walk(Key.Down, 3);
        Assert.True(PlayerBoat.Instance!.Active);
        level.Restart();
        Assert.True(Location.Instance!.PlayerCharacter!.Agent.IsOnMesh);
        Assert.False(PlayerBoat.Instance!.Active);
        player = new Player(level);
        player.Begin();
        player.Board();
    }

    [Fact]
    public void OnlyWhoRowsAgainstThePierStepsOntoIt()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Collect_Fish_1");
        var player = new Player(level);
        player.Begin();
        player.Board();
        var boat = PlayerBoat.Instance!;
        level.Walk(Key.Right, 1);
        Assert.True(level.World.RunUntil(() => !boat.Active, 1));
        var bow = boat.Position + boat.Transform.Forward * 1.6f;
        var planks = level.World.FindScene(Home)!.Find("Cell_11/Land/Dock")!.GetComponent<BoxCollider>()!.ClosestPoint(bow);
        Assert.True(Vector3.Distance(planks with { Y = 0 }, bow with { Y = 0 }) > 0, "The boat sticks in the pier.");
        level.World.Run(2);
        player.Board();
        level.Walk(Key.Left, 0.4f);
        Assert.False(level.World.RunUntil(() => !boat.Active, 1));
    }

    [Fact]
    public void WhoeverQuitsBeforeTheKrakenSeesHisHudAgainOnCoralCrown()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Defeat_Kraken");
        new Player(level).Begin();
        GameManager.Instance!.CurrentLevelName = "Princess_Kraken";
        GameManager.Instance.RestartLevel(showTransition: true);
        Assert.True(level.World.RunUntil(() => Location.Instance is { BossZone: true } && Location.WasPlayerSpawned, 10));
        level.Restart();
        new Player(level).Begin();
        Assert.Equal(CoralCrown, Location.Instance!.LevelName);
        level.Run(1);
        Assert.True(GameHudManager.Instance!.GetCurrencyControl((int)Currency.Money).SceneObject.IsActiveInHierarchy);
    }
}
