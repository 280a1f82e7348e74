using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HomeShopTests
{
    [Fact]
    public void AStandSellsAPieceOnceAndRestsBeforeTheNext()
    {
        using var home = new PlayedHome();
        home.Save.SetMoney(500, "test");
        var stand = home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "bed_place")!;
        Come(home, stand);
        home.World.Ui.Click(Offer()!);
        Assert.Equal(450, home.Save.GetMoney());
        // While it is packed he walks around and comes back.
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(5, 0, -2));
        home.Level.Run(0.3f);
        Come(home, stand);
        Assert.Null(Offer());
        home.Level.Run(2);
        Assert.Equal(HomeShopPurchaseButtonType.SkipTimer, home.World.Find<HomeShopPurchaseButton>()!.Type);
        Assert.False(stand.HasInteriorObject);
        // The bare stand is in nobody's way, and what comes there next holds nobody.
        Assert.True(home.World.Navigation.TrySample(stand.Transform.Position, 1, NavMeshLayerMask.Walkable, out _));
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(stand.Transform.Position);

        home.Save.GetHomeShopPlaceContainer(stand.Id).ResetPresentationTime();
        home.Level.Run(1);
        Assert.True(stand.HasInteriorObject);
        Assert.Equal(HomeShopPurchaseButtonType.Product, home.World.Find<HomeShopPurchaseButton>()!.Type);
        Assert.Equal(450, home.Save.GetMoney());
        home.Level.Walk(Key.Down, 0.6f);
        Assert.True(Vector3.Distance(home.Level.Hero.Position, stand.Transform.Position) > 1);

        Button? Offer() => home.World.Find<HomeShopPurchaseButton>()?.GetComponentInChildren<Button>();
    }

    [Fact]
    public void APriceThatStandsAsideForTheHeroStaysWithItsThing()
    {
        using var home = new PlayedHome();
        var stands = home.World.FindAll<HomeShopPlace>().FindAll(static stand => stand.Id is "bed_place" or "table_place" or "decor_place");
        var (table, decor) = (stands.Find(static stand => stand.Id == "table_place")!, stands.Find(static stand => stand.Id == "decor_place")!);
        var aside = 0;
        for (var east = -1f; east <= 1; east += 0.25f)
        {
            home.Level.Hero.GetComponent<NavAgent>()!.Warp(table.Transform.Position + new Vector3(east, 0, -1));
            home.Level.Run(2);
            foreach (var stand in stands)
            {
                var price = PriceOf(stand);
                if (price.GetComponent<Group>()!.Alpha < 0.1f)
                    continue;
                Assert.Same(stand, stands.MinBy(other => MathF.Abs(other.Transform.Position.X - price.Transform.Position.X)));
                aside += MathF.Abs(stand.Transform.Position.X - price.Transform.Position.X) > 0.2f ? 1 : 0;
            }
            if (east < 0.6f)
                Assert.Equal((east, 1), (east, PriceOf(decor).GetComponent<Group>()!.Alpha));
        }
        Assert.NotEqual(0, aside);

        static LivelyCard PriceOf(HomeShopPlace stand) => stand.SceneObject.Find("Price")!.GetComponent<LivelyCard>()!;
    }

    [Fact]
    public void AnArrowOverAStandHangsAboveWhatThatSells()
    {
        using var home = new PlayedHome();
        var piece = home.World.FindAll<InteriorObject>().Where(static piece => piece.Room is null).MaxBy(static piece => piece.GetComponentInChildren<Model>()!.Bounds.Max.Y)!;
        var arrow = HintArrow.Create(piece.GetComponentInParent<HomeShopPlace>()!.Transform);
        home.Level.Run(1);
        Assert.True(arrow.Transform.Position.Y >= piece.GetComponentInChildren<Model>()!.Bounds.Max.Y);
    }

    [Fact]
    public void AnArrowThatAButtonPushesAwayDoesNotCoverItsGoal()
    {
        using var home = new PlayedHome();
        var stands = home.World.FindAll<HomeShopPlace>();
        var arrow = HintArrow.Create(stands.Find(static stand => stand.Id == "decor_place")!.Transform);
        Come(home, stands.Find(static stand => stand.Id == "table_place")!);
        home.Level.Run(2);
        Assert.InRange(arrow.Transform.LocalScale.X, 0, 0.1f);
    }

    [Fact]
    public void ThePresentOfANewLevelWaitsUntilTheHeroIsBackFromTheBoat()
    {
        using var home = new PlayedHome();
        Come(home, home.World.FindAll<HomeShopPlace>().Find(static stand => stand.Id == "decor_place")!);
        home.Save.HomeXp += GameSettings.Instance.GetHomeXPForLevel(1);
        home.Level.Run(5);
        Assert.Null(home.World.Find<OfferResource>());
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(home.Room.Middle);
        home.Level.Run(3);
        Assert.True(home.Room.Bounds.Contains(home.World.Find<OfferResource>()!.Transform.Position));
    }

    /// <summary>The hero hides what stands behind him, and a panel for the walls is thin.</summary>
    [Fact]
    public void WhoStandsBeforeAPanelSeesItFromTheFrontAndItsPictureAtThePrice()
    {
        const string Panel = "Walls_Deepsea";
        using var home = new PlayedHome();
        home.Save.GetHomeShopPlaceContainer("decor_place").Product = Panel;
        home.Return();
        Come(home, home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "decor_place")!);
        var size = home.World.Find<HomeWall>()!.GetComponentInChildren<Model>()!.Bounds.Size;
        Assert.True(size.X > 2 * size.Z);
        Assert.Contains(home.World.Find<HomeShopPurchaseButton>()!.GetComponentsInChildren<Image>(), image => image.Sprite == HomeScreen.GetHomePartIcon(Panel));
    }

    [Fact]
    public void TheKeyThatHasBoughtAPieceFillsTheStandOnlyForWhoComesBack()
    {
        using var home = new PlayedHome();
        home.Save.SetMoney(500, "test");
        var stand = home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "bed_place")!;
        Come(home, stand);
        home.Level.Walk(Key.Space, 0.1f);
        Assert.Equal(450, home.Save.GetMoney());
        home.Level.Run(3);
        Assert.Equal((HomeShopPurchaseButtonType.SkipTimer, null), (home.World.Find<HomeShopPurchaseButton>()!.Type, home.World.Ui.Focus.Find(FocusRole.Main)));
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(5, 0, -2));
        home.Level.Run(1);
        Come(home, stand);
        Assert.NotNull(home.World.Ui.Focus.Find(FocusRole.Main)?.GetComponentInParent<HomeShopPurchaseButton>());
    }

    [Theory]
    [InlineData(49, false)]
    [InlineData(50, true)]
    public void AKeyBuysOnlyWhatHeCanPay(int money, bool isOffered)
    {
        using var home = new PlayedHome();
        home.Save.SetMoney(money, "test");
        Come(home, home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "bed_place")!);
        Assert.Equal(isOffered, home.World.Ui.Focus.Find(FocusRole.Main) is not null);
        home.Level.Walk(Key.Space, 0.1f);
        home.Level.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
        Assert.Equal(isOffered ? 0 : money, home.Save.GetMoney());
    }

    [Fact]
    public void WhoTapsWhileHeWalksAwayPaysForNothing()
    {
        const float Step = 0.1f;                            // seconds, in which he has left, and the button has not
        using var home = new PlayedHome();
        home.Save.SetMoney(500, "test");
        var stand = home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "bed_place")!;
        Come(home, stand);
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(5, 0, -2));
        home.Level.Run(Step);
        home.World.Ui.Click(home.World.Find<HomeShopPurchaseButton>()!.GetComponentInChildren<Button>()!);
        home.Level.Run(1);
        Assert.Equal((500, true), (home.Save.GetMoney(), stand.HasInteriorObject));
    }

    /// <summary>The button may hover right over the hero. If a pull at it did nothing, he would seem to be stuck.</summary>
    [Fact]
    public void WhoPullsAtAButtonOverTheLevelWalksAndBuysNothing()
    {
        using var home = new PlayedHome();
        home.Save.SetMoney(500, "test");
        var stand = home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "bed_place")!;
        Come(home, stand);
        var (before, button) = (home.Level.Hero.Position, home.World.Find<HomeShopPurchaseButton>()!.GetComponentInChildren<Button>()!);
        home.World.Ui.Press(button);
        home.World.Ui.DragTo(home.World.Platform.Window.Size * new Vector2(1, 0.4f));
        home.Level.Run(0.6f);
        home.World.Ui.Release();
        Assert.True(Vector3.Distance(before, home.Level.Hero.Position) > 1);
        Assert.Equal((500, Vector2.Zero), (home.Save.GetMoney(), Joystick.Instance!.Direction));
        Assert.False(Joystick.Instance.IsHeld);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoPressesAButtonThatGoesSteersWithTheSameFingerUntilHeLiftsIt(bool isLifted)
    {
        using var home = new PlayedHome();
        var stand = home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "bed_place")!;
        Come(home, stand);
        home.World.Ui.Press(home.World.Find<HomeShopPurchaseButton>()!.GetComponentInChildren<Button>()!);
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(5, 0, -2));
        if (isLifted)
            home.World.Ui.Release();
        home.Level.Run(1);
        Assert.Null(home.World.Find<HomeShopPurchaseButton>());
        home.World.Ui.DragTo(home.World.Platform.Window.Size * new Vector2(0, 0.4f));
        Assert.Equal((!isLifted, !isLifted), (Joystick.Instance!.IsHeld, Joystick.Instance.Direction.X < -0.5f));
    }

    [Fact]
    public void NobodyPaysForTheWaitWhereNothingMoreComes()
    {
        using var home = new PlayedHome();
        home.Save.SetMoney(500, "test");
        var stand = home.World.FindAll<HomeShopPlace>().Find(stand => stand.Id == "bed_place")!;
        var last = home.Save.GetHomeShopPlaceContainer(stand.Id).Product;
        Assert.True(home.Save.HasProductForShopPlace(stand.Id));
        foreach (var part in GameSettings.Instance.HomePartContentDescriptors.Where(part => part.Id != last))
            home.Save.PurchaseHomeProduct(part.Id);
        Come(home, stand);
        home.World.Ui.Click(home.World.Find<HomeShopPurchaseButton>()!.GetComponentInChildren<Button>()!);
        home.Level.Run(3);
        Assert.Equal((450, null), (home.Save.GetMoney(), home.World.Find<HomeShopPurchaseButton>()));
        Assert.DoesNotContain(home.World.FindAll<HomeShopTimer>(), timer => timer.GetComponentInParent<HomeShopPlace>() == stand);
    }

    [Fact]
    public void EachRoomIsSoldAtItsDoorAfterTheOneBefore()
    {
        using var home = new PlayedHome();
        home.Save.SetMoney(1000, "test");
        var (room, next) = (home.Home.Rooms[1], home.Home.Rooms[2]);
        Assert.False(Come(next));
        Assert.NotNull(home.World.Find<Message>());             // its lock says which one comes first
        Assert.True(Come(room));
        home.World.Ui.Click(home.World.Find<HomeShopPurchaseButton>()!.GetComponentInChildren<Button>()!);
        home.Level.Run(1);
        Assert.Equal((1, 700), (home.Save.HomeLevel, home.Save.GetMoney()));
        Assert.Empty(room.GetComponentsInChildren<HomeRoomDoor>());
        Assert.Equal("Floor_Planks", room.FloorId);
        Assert.True(Come(next));

        // Without a price nobody can buy anything.
        home.Save.HomeLevel = 8;
        home.Level.Run(0.5f);
        Assert.Empty(home.World.FindAll<HomeRoomDoor>());

        bool Come(HomeRoom room)
        {
            var door = room.GetComponentsInChildren<HomeRoomDoor>()[0].Transform;
            home.Level.Hero.GetComponent<NavAgent>()!.Warp(door.Position - 1.3f * door.Forward);
            home.Level.Run(0.6f);
            return home.World.Find<HomeShopPurchaseButton>() is not null;
        }
    }

    [Fact]
    public void TheRoadOfLevelsEndsWithTheLastRoom()
    {
        using var home = new PlayedHome();
        home.Save.SetMoney(6000, "test");
        home.Save.HomeLevel = 7;
        HomeUpgradeScreen.Result? result = null;
        HomeUpgradeScreen.Show(new HomeUpgradeScreen.Input(), closed => result = closed);
        home.Level.Run(1);
        var screen = UIScreenLayout.FindScreen<HomeUpgradeScreen>()!;
        Assert.Equal(8, screen.GetComponentsInChildren<HomeUpgradeRoadLevel>().Count(level => level.State == HomeUpgradeRoadLevelState.Active));
        home.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Answer/Buy")!.GetComponent<Button>()!);
        home.Level.Run(1);
        Assert.Equal((8, 500), (home.Save.HomeLevel, home.Save.GetMoney()));
        home.World.Ui.Click(screen.SceneObject.Find("Panel/Content/Answer/Ok")!.GetComponent<Button>()!);
        home.Level.Run(1);
        Assert.True(result!.OfferAccepted);
    }

    /// <summary>The deck of the raft lies high above the ground.</summary>
    [Fact]
    public void TheDashesOfTheRaftLieOnItsDeck()
    {
        using var home = new PlayedHome();
        var pad = home.World.FindAll<LimitedResourceReceiverBase>().Find(static site => site.ProductId == "HomeRaft")!;
        Assert.InRange(pad.GetComponent<Model>()!.Bounds.Min.Y, -0.05f, 0.05f);
    }

    private static void Come(PlayedHome home, HomeShopPlace stand)
    {
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(stand.Transform.Position with { Y = 0 } - 1.2f * Vector3.UnitZ);
        home.Level.Run(0.5f);
    }
}
