using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class TravelTests
{
    private const float Leap = 2;                           // seconds, with the delay and the moment in which he is nowhere

    [Fact]
    public void TwoStonesLeadToEachOtherAndThreeLetThePlayerChoose()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_P3");
        var player = new Player(level);
        player.Begin();
        player.Rest(15);                                    // with what he puts on
        Assert.Equal(2, Teleport.Count);
        var (camp, landing) = (Stone("camp"), Stone("landing"));
        // Who only runs over it stays.
        level.Visit(camp);
        Go(level, camp.Position + 4 * Vector3.UnitX);
        level.Run(Leap);
        Assert.InRange(Vector3.Distance(level.Hero.Position, camp.Position), 3, 5);

        // So does who has only stopped to look.
        level.Visit(camp);
        level.Run(0.45f);
        level.Walk(Key.Right, 0.8f);
        Assert.InRange(Vector3.Distance(level.Hero.Position, camp.Position), 3, 5);
        Go(level, camp.Position + 4 * Vector3.UnitX);

        // And so does who has stopped there for a chest.
        var chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, camp.Position + 8 * Vector3.UnitX, "test");
        level.Run(2);
        level.Visit(camp);
        chest.GetComponentInChildren<ChestResourceCollectAction>()!.FakeCollect();
        level.Run(Leap);
        level.Session.ForceHideChestOfferScreen();
        level.Run(2 * Leap);
        Assert.InRange(Vector3.Distance(level.Hero.Position, camp.Position), 0, 0.5f);
        Go(level, camp.Position + 4 * Vector3.UnitX);

        // But who has opened the chest on his way to the stone has come to travel.
        chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, camp.Position + 8 * Vector3.UnitX, "test");
        level.Run(2);
        chest.GetComponentInChildren<ChestResourceCollectAction>()!.FakeCollect();
        level.Run(0.1f);
        level.Visit(camp);
        level.Session.ForceHideChestOfferScreen();
        Assert.True(level.World.RunUntil(() => Vector3.Distance(level.Hero.Position, landing.Position) < 0.5f, 10), "The stone is dead.");
        level.Run(1);

        // Nor is anybody carried away from a tree that he fells from there.
        level.Visit(camp);
        for (var blow = 0; blow < 6; blow++)
        {
            Doings.Current.NoteBlow();
            level.Run(0.5f);
        }
        Assert.InRange(Vector3.Distance(level.Hero.Position, camp.Position), 0, 0.5f);
        Go(level, camp.Position + 4 * Vector3.UnitX);
        level.Run(2);

        // He is told beforehand where it leads, and that he is about to go.
        level.Visit(camp);
        level.Run(0.8f);
        var sign = camp.SceneObject.Find("Way")!;
        Assert.Equal((true, GameSurroundings.Current.GetText("teleport_landing_key")), (sign.IsActive, sign.Find("Name")!.GetComponent<Text>()!.Value));
        Assert.InRange(sign.Find("Stay/Fill")!.GetComponent<Image>()!.Amount, 0.3f, 0.9f);
        level.Run(Leap);
        Assert.InRange(Vector3.Distance(level.Hero.Position, landing.Position), 0, 0.5f);
        Assert.False(landing.SceneObject.Find("Way")!.IsActive);
        level.Run(Leap);
        Assert.InRange(Vector3.Distance(level.Hero.Position, landing.Position), 0, 0.5f);

        // Who wakes a stone may stand on it, but has not come to travel until he takes a step there.
        var far = level.World.FindScene("Princess_Island")!.Find("FarStone")!;
        Go(level, far.GetComponentInChildren<Teleport>(includeInactive: true)!.Transform.Position);
        far.SetActive(true);
        level.Run(Leap);
        Assert.Null(UIScreenLayout.FindScreen<TeleportScreen>());
        level.Walk(Key.Right, 0.1f);
        level.Run(1);
        Assert.NotNull(UIScreenLayout.FindScreen<TeleportScreen>());

        Go(level, landing.Position + 4 * Vector3.UnitX);
        level.Run(1);
        level.Visit(landing);
        level.Run(0.6f);
        var screen = UIScreenLayout.FindScreen<TeleportScreen>()!;
        Assert.Equal(3, screen.GetComponentsInChildren<TeleportScreenButton>().Count);
        // The stone at which he stands only closes the map.
        Choose(level, "Landing");
        Assert.Null(UIScreenLayout.FindScreen<TeleportScreen>());
        Assert.InRange(Vector3.Distance(level.Hero.Position, landing.Position), 0, 0.5f);
        // It stays closed while he goes away, even if he stops on his way.
        level.Walk(Key.Right, 0.1f);
        level.Run(1);
        Assert.Null(UIScreenLayout.FindScreen<TeleportScreen>());

        Go(level, landing.Position + 4 * Vector3.UnitX);
        level.Visit(landing);
        level.Run(Intent.Waiting + 0.6f);
        Choose(level, "Cave");
        Assert.InRange(Vector3.Distance(level.Hero.Position, Stone("cave").Position), 0, 0.5f);

        static Transform Stone(string id) => Teleport.GetInstance(id)!.Transform;
    }

    [Fact]
    public void TheTideSparesTheWayFromThePierToThePortal()
    {
        using var level = new PlayedLevel();
        level.SkipTo("SetPortalStone_Red");
        new Player(level).Begin();
        var (pier, portal) = (Teleport.GetInstance("pier")!, Teleport.GetInstance("portal")!);
        var (landing, market) = (new Vector3(30, 0, -1), new Vector3(5.6f, 0, 2));
        Assert.Equal(pier, Teleport.FindShortcut(landing, portal.Transform.Position + 4 * Vector3.UnitX));
        Assert.Equal(portal, Teleport.FindShortcut(portal.Transform.Position + 4 * Vector3.UnitX, landing));
        // That is nearer on foot.
        Assert.Null(Teleport.FindShortcut(landing, market));
        // The hero's house lies near to the portal, but across the water.
        Assert.Null(Teleport.FindShortcut(new Vector3(23, 0, -2), level.World.Find<HomeDoor>()!.Transform.Position));
        // So the arrow hangs over the stone first.
        level.Warp(landing);
        var arrow = level.World.Find<HintArrow>() ?? HintArrow.Create(landing);
        foreach (var (goal, place) in new[] { (portal.Transform.Position + 4 * Vector3.UnitX, pier.Transform.Position), (market, market) })
        {
            arrow.Initialize(goal);
            level.Run(0.1f);
            Assert.Equal(goal, arrow.Goal);
            Assert.InRange(Vector3.Distance(arrow.Transform.Position, place), 0, 1.1f);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheChartShowsTheNextIslandOpen(bool leadsThere)
    {
        using var level = new PlayedLevel("Level");
        level.HearStory();
        if (leadsThere)
            level.Save.SetTutorialStateValue("See_All_Islands", 0);
        IslandsMapScreen.Result? choice = null;
        // A victory whose reward still waits is left alone.
        level.Save.RedPortalStoneWasFound = true;
        level.Save.SetTutorialStateValue(Mission.KillCthulhu, 1);
        IslandsMapScreen.Show(callback: result => choice = result);
        level.Run(0.6f);
        var islands = level.World.FindAll<IslandMap>().OrderBy(island => island.Index).ToList();
        Assert.Equal(GameSettings.Instance.IslandMapContainers.Count, islands.Count);
        Assert.False(level.Save.WasTutorialCompleted(Mission.KillCthulhu));
        // Home was finished just now, so the road to the next one is drawn first.
        Assert.Equal([IslandMapState.Completed, IslandMapState.Locked, IslandMapState.Locked], islands.Take(3).Select(island => island.State));
        level.Run(3);
        Assert.Equal(IslandMapState.Unlocked, islands[1].State);
        Assert.Single(level.World.FindAll<IslandMapRoadConstructor>());
        // No hand calls him away from what he has to do here.
        Assert.Equal(leadsThere, level.World.Find<ClickTutorial>() is not null);

        islands[1].SelecIsland();
        level.Run(0.6f);
        UIScreenLayout.FindScreen<IslandMapGoScreen>()!.OnBackButtonPressed(new BackButtonPressedEventArgs());
        level.Run(0.6f);
        Assert.Null(choice);
        level.Save.SetIslandWasVisitedValue(islands[1].IslandId, true);
        islands[1].SelecIsland();
        level.Run(0.6f);
        Assert.Equal(islands[1].IslandId, choice!.IslandID);
        Assert.Null(level.Save.LastCompletedIsland);
    }

    [Fact]
    public void AChartIsPaidAndItsIslandOpenInTheSameMoment()
    {
        using var level = new PlayedLevel("Level");
        level.HearStory();
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Map, GameSettings.Instance.WildIslandTripPriceAmount, "test");
        IslandMapGoScreen.ShowFor(GameSettings.Instance.HuntIsland, _ => { });
        level.Run(0.6f);
        Assert.False(level.Save.LocationWasVisited(GameSettings.Instance.HuntIsland));
        level.World.Ui.Click(UIScreenLayout.FindScreen<IslandMapGoScreen>()!.GetComponentInChildren<ResourceButtonModule>()!);
        Assert.Equal((0, true), (level.Save.Backpack.GetResource(ResourceType.Map), level.Save.LocationWasVisited(GameSettings.Instance.HuntIsland)));
    }

    [Fact]
    public void NoVoyageCostsAChartOnceTheStarsAreBack()
    {
        using var level = new PlayedLevel("Level");
        level.HearStory();
        level.Save.HollowStoryWasShown = true;
        IslandMapGoScreen.Result? answer = null;
        IslandMapGoScreen.Show(callback: result => answer = result);
        level.Run(0.6f);
        level.World.Ui.Click(UIScreenLayout.FindScreen<IslandMapGoScreen>()!.GetComponentInChildren<ResourceButtonModule>()!);
        level.Run(1);
        Assert.True(answer is { OfferAccepted: true });
    }

    [Fact]
    public void TheCloudsGoWhenTheBossIsMetAndKeepWhatWasSeen()
    {
        using var level = new PlayedLevel("Princess_Island");
        level.HearStory();
        level.WakeUp();
        var fog = level.World.Find<FogOfWar>()!;
        level.World.ReportPause(true);
        level.World.ReportPause(false);
        Assert.True(fog.LoadFromFile());
        // Nobody knows when the machine goes off.
        level.World.Files.Delete(fog.Filename);
        level.Walk(Key.Up, 0.3f);
        level.World.ReportFocus(false);
        Assert.True(SpinWait.SpinUntil(() => level.World.Files.Exists(fog.Filename), TimeSpan.FromSeconds(30)));
        level.World.ReportFocus(true);
        level.World.Files.Replace(fog.Filename, Png.Encode(new Color32[2], 2, 1));
        Assert.False(fog.LoadFromFile());
        level.Hero.GetComponent<PlayerCharacter>()!.SceneObject.SetActive(false);
        level.Run(0.5f);
        Assert.True(fog.SceneObject.IsActive);
        level.Hero.GetComponent<PlayerCharacter>()!.SceneObject.SetActive(true);

        level.World.Files.Delete(fog.Filename);
        var boss = AIEnemy.Create(AIEnemyType.EvilMage, level.Hero.Position + 3 * Vector3.UnitZ, Quaternion.Identity, disableDrop: true);
        level.World.RunUntil(() => boss.Triggered, 10);
        level.Run(0.1f);
        Assert.False(fog.SceneObject.IsActive);
        Assert.True(level.World.Files.Exists(fog.Filename));
    }

    private static void Go(PlayedLevel level, Vector3 place)
    {
        level.Hero.GetComponent<NavAgent>()!.Warp(place);
        level.Run(0.3f);
    }

    private static void Choose(PlayedLevel level, string stone)
    {
        level.World.Ui.Click(UIScreenLayout.FindScreen<TeleportScreen>()!.GetComponentsInChildren<TeleportScreenButton>().Find(button => button.SceneObject.Name == stone)!.GetComponentInChildren<LoomButton>()!);
        level.Run(0.6f + Leap);
    }
}
