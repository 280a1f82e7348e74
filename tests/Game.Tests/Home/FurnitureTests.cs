using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FurnitureTests
{
    private const string Bed = "Tropical_Bed_Brown", Table = "Tropical_Table", Stool = "Tropical_Stool", Plant = "Tropical_Plant", Mask = "Tropical_Mask", Carpet = "Vintage_Carpet_Round";

    [Fact]
    public void APieceFollowsTheHandFromLineToLineAndStaysInItsRoom()
    {
        using var home = new PlayedHome(Bed);
        home.Open();
        home.Choose(Bed);
        var bed = home.Home.FindInteriorObject(Bed)!;
        home.Drag(bed, new Vector3(7.1f, 0, 6.2f));
        Assert.Equal(new Vector3(7, 0, 6), bed.Transform.Position);
        // The finger leaves the room, the bed does not.
        home.Drag(bed, new Vector3(14, 0, 2));
        Assert.Equal(9, bed.Transform.Position.X);
        home.Press("Place/Right");
        Assert.Equal(8.5f, bed.Transform.Position.X);
        home.Press("Done");
        Assert.Equal(bed.Transform.Position, home.Record.InteriorObjects[Bed].Position);
        Assert.True(home.Save.HomeXp > 0);

        home.Return();
        Assert.Equal(home.Record.InteriorObjects[Bed].Position, home.Home.FindInteriorObject(Bed)!.Transform.Position);
    }

    [Theory]
    [InlineData(PointerChange.Mouse, -120, 5)]
    [InlineData(1, -120, 5)]
    [InlineData(1, 5, 60)]                              // along the list, but then on into the room
    public void APieceIsPulledOutOfTheListToItsPlace(int pointer, float across, float up)
    {
        using var home = new PlayedHome(Bed, Stool);
        home.Open();
        var view = InteriorDragCamera.CameraTransform.Position;
        home.Pull(Bed, pointer, new Vector2(across, up), new Vector3(3, 0, 4));
        var bed = home.Home.FindInteriorObject(Bed)!;
        Assert.Equal((bed, new Vector3(3, 0, 4)), (home.Editor.Selected, bed.Transform.Position));
        home.Press("Place/Set");
        // Once more it does not go back into the list, as with a touch.
        home.Pull(Bed, pointer, new Vector2(across, up), new Vector3(7, 0, 5));
        home.Press("Place/Set");
        Assert.Equal(new Vector3(7, 0, 5), home.Record.InteriorObjects[Bed].Position);
        Assert.Equal(view, InteriorDragCamera.CameraTransform.Position);
        // The next finger finds the room free.
        home.Drag(bed, bed.Transform.Position);
        home.Drag(bed, new Vector3(3, 0, 4));
        Assert.True(bed.Transform.Position.X < 5);
    }

    [Fact]
    public void APullAlongTheListScrollsIt()
    {
        using var home = new PlayedHome();
        foreach (var part in GameSettings.Instance.HomePartContentDescriptors)
            home.Save.PurchaseHomeProduct(part.Id);
        home.Open();
        var card = home.Editor.GetComponentsInChildren<RoomObjectSelectButton>()[6];
        var (input, start, list) = (home.World.Input, UiFocus.PlaceOf(card).Center, card.GetComponentInParent<ScrollView>()!);
        input.PressPointer(1, start);
        for (var i = 1; i <= 10; i++)
        {
            input.MovePointer(1, start + new Vector2(6, 20) * i * home.World.Ui.Scale);
            home.World.Tick();
        }
        Assert.True(list.NormalizedPosition.Y < 1);
        // Who wavers on the way back still means the list.
        input.MovePointer(1, start + new Vector2(60, 20) * home.World.Ui.Scale);
        home.World.Tick();
        input.ReleasePointer(1, start);
        home.Level.Run(0.2f);
        Assert.Empty(home.Room.InteriorObjects);
    }

    [Fact]
    public void TheListStaysWhereTheLastPieceCameFrom()
    {
        string[] owned = [Bed, Table, Stool, "Tropical_Sofa", "Tropical_Wardrobe", "Vintage_Bed", "Vintage_Desk", "Vintage_Nightstand", "Sea_Barrel"];
        using var home = new PlayedHome(owned);
        home.Open();
        var list = home.Editor.GetComponentsInChildren<RoomObjectSelectButton>();
        home.Put(list[^1].Id);
        Assert.True(list[^1].GetComponentInParent<ScrollView>()!.Shows(list[^1].GetComponent<Box>()!));
    }

    [Fact]
    public void TheHandGoesOnFromOnePieceToTheNext()
    {
        using var home = new PlayedHome(Bed, Table, Stool);
        home.Save.CurrentTutorial = "UpgradeHome_2";
        home.Open();
        home.Put(home.Save.FindHomeProductToPlace()!);
        home.Level.Run(1);
        var next = TutorialController.Instance!.ClickTutorial.CurrentParams!.Button!.GetComponentInParent<RoomObjectSelectButton>();
        Assert.Equal(home.Save.FindHomeProductToPlace(), next?.Id);
    }

    [Fact]
    public void WhoFurnishesBeforeHisFirstStepHasBegunToPlay()
    {
        using var home = new PlayedHome();
        home.Level.Restart();
        home.Level.Run(2);
        home.Open();
        Assert.False(home.Level.Session.IsRunning);
        home.Press("Done");
        Assert.True(home.Level.Session.IsRunning);
    }

    [Fact]
    public void WhereItMayNotStandAPieceGoesBack()
    {
        using var home = new PlayedHome(Bed, Table);
        home.Open();
        var bed = home.Put(Bed);
        home.Choose(Table);
        var (table, place) = (home.Home.FindInteriorObject(Table)!, home.Home.FindInteriorObject(Table)!.Transform.Position);
        Assert.False(table.IsRefused);
        home.Drag(table, bed.Transform.Position);
        Assert.True(table.IsRefused);
        home.Press("Place/Set");
        Assert.Equal(place, table.Transform.Position);
        Assert.False(table.IsRefused);
        // Nobody is walled in.
        home.Choose(Table);
        home.Choose(Table);
        home.Drag(home.Home.FindInteriorObject(Table)!, new Vector3(5, 0, 1));
        Assert.NotInRange(home.Home.FindInteriorObject(Table)!.Transform.Position.Z, 0, 1.2f);
        home.Press("Place/Set");
        home.Drag(bed, bed.Transform.Position);
        home.Drag(bed, new Vector3(8, 0, 5));
        home.Press("Place/Right");
        Assert.False(bed.IsIntersectsDeadZones());
    }

    [Fact]
    public void APieceThatWasTurnedIntoItsNeighbourTurnsBack()
    {
        using var home = new PlayedHome(Bed, Stool);
        home.Open();
        var stool = home.Put(Stool);
        home.Choose(Bed);
        var bed = home.Home.FindInteriorObject(Bed)!;
        // Long side by side they fit, until its end points to the stool.
        home.Drag(bed, stool.Transform.Position + new Vector3(1.5f, 0, 0));
        Assert.False(bed.IsRefused);
        var turn = bed.Transform.Rotation;
        home.Press("Place/Right");
        Assert.True(bed.IsRefused);
        home.Press("Place/Set");
        Assert.Equal(turn, bed.Transform.Rotation);
        Assert.False(bed.IsRefused);
    }

    [Fact]
    public void WhatStandsOnATableMovesWithItAndPicturesKeepToTheWalls()
    {
        using var home = new PlayedHome(Table, Plant, Mask);
        home.Open();
        var table = home.Put(Table);
        home.Choose(Plant);
        var plant = home.Home.FindInteriorObject(Plant)!;
        // It goes onto the table by itself, and can be taken down and put back.
        Assert.Equal(table.Collider.Bounds.Max.Y, plant.Transform.Position.Y, 0.01f);
        home.Drag(plant, plant.Transform.Position - 2 * Vector3.UnitZ);
        Assert.Equal(0, plant.Transform.Position.Y, 0.01f);
        home.Drag(plant, plant.Transform.Position + 2 * Vector3.UnitZ);
        Assert.Equal(table.Collider.Bounds.Max.Y, plant.Transform.Position.Y, 0.01f);
        home.Press("Place/Set");
        home.Choose(Mask);
        var mask = home.Home.FindInteriorObject(Mask)!;
        Assert.Equal(10, mask.Transform.Position.Z, 0.01f);
        home.Drag(mask, new Vector3(0, 1.2f, 7.5f));
        Assert.Equal((0, 1), (MathF.Round(mask.Transform.Position.X), MathF.Round(mask.Transform.Forward.X)));
        home.Press("Place/Set");

        home.Drag(table, table.Transform.Position);         // takes it into the hand
        home.Drag(table, new Vector3(3, 0, 3));
        Assert.Equal(new Vector3(3, plant.Transform.Position.Y, 3), plant.Transform.Position);
        home.Press("Place/Away");
        Assert.Equal(0, plant.Transform.Position.Y, 0.01f);
        Assert.Null(home.Home.FindInteriorObject(Table));
    }

    [Fact]
    public void WhatFindsNoRoomOnAFullTableStandsFreeOnTheFloor()
    {
        string[] pieces = [Table, "Sea_Stool_Rope", "Vintage_Lamp", "Vintage_Clock", "Sea_Globe", "Sea_Lantern", Plant];
        using var home = new PlayedHome(pieces);
        home.Open();
        // A piece that stood in another one would go back into the list.
        Assert.All(pieces, piece => Assert.NotNull(home.Put(piece)));
    }

    [Fact]
    public void NoNewPieceVanishesBehindATallOne()
    {
        string[] pieces = ["Tropical_Wardrobe", Plant, "Vintage_Bookcase", Stool, "Vintage_Clock", "Sea_Barrel", "Vintage_Nightstand"];
        using var home = new PlayedHome(pieces);
        home.Open();
        var eye = InteriorDragCamera.CameraTransform.Position;
        var standing = pieces.Select(home.Put).ToList();
        Assert.All(standing, piece =>
        {
            Assert.True(home.World.Physics.Raycast(eye, piece.Collider.Bounds.Center - eye, out var hit, layers: ObjectLayerMask.InreriorObject));
            Assert.Equal(piece, hit.Collider!.GetComponent<InteriorObject>());
        });
    }

    [Fact]
    public void TheListTellsWhatAPieceBringsTheHomeUntilItHasBroughtIt()
    {
        using var home = new PlayedHome(Bed);
        home.Open();
        // The stool came with the house.
        Assert.Equal(("+10", null), (Gain(Bed), Gain(Stool)));
        home.Put(Bed);
        Assert.Equal((10, null), (home.Save.HomeXp, Gain(Bed)));
        home.Choose(Bed);
        Assert.Null(Gain(Bed));

        string? Gain(string id)
        {
            var sign = home.Editor.GetComponentsInChildren<RoomObjectSelectButton>().Find(card => card.Id == id)!.SceneObject.Find("Gain")!;
            return sign.IsActive ? sign.Find("Value")!.GetComponent<Text>()!.Value : null;
        }
    }

    [Fact]
    public void NoNewCarpetLiesUnderFurniture()
    {
        const string Bed = "Tropical_Bed_Brown";
        using var home = new PlayedHome(Bed, "Vintage_Armchair", "Tropical_Carpet_Leaf");
        home.Open();
        InteriorObject[] furniture = [home.Put(Bed), home.Put("Vintage_Armchair")];
        InteriorObject[] carpets = [home.Put("Vintage_Carpet_Round"), home.Put("Tropical_Carpet_Leaf")];
        Assert.All(carpets, carpet => Assert.DoesNotContain(furniture, piece => piece.Collider.Bounds.Overlaps(carpet.Collider.Bounds)));
    }

    [Fact]
    public void NoNewPieceHidesAChestThatWaits()
    {
        using var home = new PlayedHome(Table, Stool);
        var chest = OfferResource.Create(OfferResourceType.Chest, UpgradeType.None, home.Room.Bounds.Center with { Y = 0 } + new Vector3(0.5f, 0, 1.8f), "test");
        home.Level.Run(1);
        home.Open();
        var (eye, place) = (InteriorDragCamera.CameraTransform.Position, chest.Transform.Position + 0.4f * Vector3.UnitY);
        home.Put(Table);
        home.Put(Stool);
        Assert.False(home.World.Physics.Raycast(eye, place - eye, out _, Vector3.Distance(eye, place), ObjectLayerMask.InreriorObject));
    }

    [Fact]
    public void EveryPictureFindsAPlaceOnAWall()
    {
        using var home = new PlayedHome();
        List<string> pictures = [.. GameSettings.Instance.HomePartContentDescriptors.Where(part => part.Tag == InteriorObject.WallTag).Select(part => part.Id)];
        pictures.ForEach(home.Save.PurchaseHomeProduct);
        home.Open();
        pictures.ForEach(id => home.Put(id));
        home.Press("Done");
        Assert.Equal(pictures.Order(), home.Record.InteriorObjects.Keys.Order());
        Assert.All(home.Room.InteriorObjects, piece => Assert.False(piece.IsRefused));
    }

    [Fact]
    public void WhoFurnishesBeforeALockedRoomStaysOutsideIt()
    {
        using var home = new PlayedHome();
        var (agent, exit) = (home.Level.Hero.GetComponent<NavAgent>()!, home.Home.HomeExitPose.Position);
        agent.Warp(new Vector3(5, 0, 13.3f));
        Assert.True(CanLeave());
        home.Open();
        home.Press("Done");
        Assert.True(CanLeave());

        bool CanLeave() => home.World.Navigation.CanReach(agent.Transform.Position, exit, 1, agent.Areas);
    }

    [Fact]
    public void WhoFurnishesWhileTheCameraIsAwaySeesHisRoom()
    {
        using var home = new PlayedHome(Bed);
        home.Open();
        var place = InteriorDragCamera.CameraTransform.Position;
        home.Press("Done");
        home.Level.Run(1);
        var camera = GameplayCamera.Instance!;
        camera.FocusTarget(camera, home.Home.HomeExitPose, 0, 1);
        home.Level.Run(0.5f);
        Assert.True(camera.IsAway);
        home.Open();
        home.Level.Run(4);
        Assert.Equal(place.X, camera.Transform.Position.X, 0.1f);
        Assert.Equal(place.Z, camera.Transform.Position.Z, 0.1f);
        home.Press("Done");
        home.Level.Run(1);
        Assert.False(camera.IsAway);
    }

    [Fact]
    public void NoPriceIsSeenWhileHeFurnishes()
    {
        using var home = new PlayedHome();
        float Largest() => home.World.FindAll<LivelyCard>().Max(static card => card.Transform.LocalScale.X);
        var usual = Largest();
        home.Open();
        home.Level.Run(1);
        Assert.True(Largest() < usual / 10);
        home.Press("Done");
        home.Level.Run(1);
        Assert.Equal(usual, Largest(), usual / 2);
    }

    [Fact]
    public void APulledViewGivesALittleAndComesBack()
    {
        using var home = new PlayedHome();
        home.Open();
        var (camera, middle) = (home.World.Find<InteriorDragCamera>()!, home.World.Platform.Window.Size / 2);
        var place = InteriorDragCamera.CameraTransform.Position;
        home.World.Ui.Press(home.World.Find<TouchZone>()!, middle);
        for (var i = 1; i <= 20; i++)
        {
            home.World.Ui.DragTo(middle - 15 * i * Vector2.UnitX);
            home.World.Tick();
        }
        Assert.All(camera.DragCameraMoveVector, pull => Assert.True(pull.X < 0));
        Assert.InRange(InteriorDragCamera.CameraTransform.Position.X, place.X + 0.5f, camera.CamPosMax.X);
        home.World.Ui.Release();
        home.Level.Run(2);
        Assert.Equal(camera.GetClampToBoundaries(place, includeSpringBackMargin: true).X, InteriorDragCamera.CameraTransform.Position.X, 0.02f);
    }

    [Fact]
    public void KeysDoAllThatAFingerDoes()
    {
        using var home = new PlayedHome(Bed);
        home.Open();
        Type(home, Key.Up);
        Assert.True(home.World.Ui.Focus.Widget.IsAlive());
        home.World.Ui.Focus.Choose(home.Editor.GetComponentsInChildren<RoomObjectSelectButton>().Find(button => button.Id == Bed)!.GetComponent<Button>()!);
        Type(home, Key.Space);
        home.Level.Run(0.5f);
        var bed = home.Home.FindInteriorObject(Bed)!;
        Assert.Equal(bed, home.Editor.Selected);
        var place = bed.Transform.Position;
        Type(home, Key.Right);
        Type(home, Key.Right);
        Type(home, Key.Down);
        Assert.Equal(place + new Vector3(1, 0, -0.5f), bed.Transform.Position);
        Type(home, Key.E);
        Assert.Equal(1, MathF.Abs(MathF.Round(bed.Transform.Forward.X)));
        Type(home, Key.Space);                              // to the buttons
        Type(home, Key.Space);                              // set down
        home.Level.Run(0.5f);
        Assert.Null(home.Editor.Selected);
        Assert.Contains(Bed, home.Record.InteriorObjects.Keys);
        Type(home, Key.Space);                              // done
        home.Level.Run(1);
        Assert.Null(UIScreenLayout.FindScreen<HomeScreen>());
        Assert.True(home.Level.Hero.SceneObject.IsActiveInHierarchy);
    }

    [Fact]
    public void TwoTouchesAtOnceOpenNoEditorThatAStoppedGameCouldNotClose()
    {
        using var home = new PlayedHome();
        home.Level.Session.ShowHeroAction();
        home.World.Ui.Click(home.World.Find<SwitchHomeEditorButton>()!.GetComponent<Button>()!);
        home.Level.Run(1);
        Assert.IsType<HeroScreen>(Assert.Single(UIScreenLayout.Screens));
    }

    [Fact]
    public void KeysBeginAtTheFirstNewPieceAndNotAtOneThatStandsInTheRoom()
    {
        using var home = new PlayedHome(Bed);
        home.Open();
        home.Put(Bed);
        home.Press("Done");
        home.Save.PurchaseHomeProduct(Table);
        home.Level.Walk(Key.Up, 0.1f);
        home.Open();
        Assert.True(FocusFrame.AreKeysInUse);
        Assert.Equal(Table, home.World.Ui.Focus.Widget!.GetComponent<RoomObjectSelectButton>()?.Id);
    }

    [Fact]
    public void KeysGoOnToTheNextNewPieceAndThenOut()
    {
        using var home = new PlayedHome(Bed, Table, Plant);
        home.Level.Walk(Key.Up, 0.1f);
        home.Open();
        Place(Bed);
        Place(Table);
        Assert.Equal(HomeScreenType.Decor, home.World.Ui.Focus.Widget!.GetComponent<HomeScreenTab>()?.Type);
        Type(home, Key.Space);
        home.Level.Run(0.2f);
        Place(Plant);
        Assert.Equal("Done", home.World.Ui.Focus.Widget!.Name);

        void Place(string id)
        {
            Assert.Equal(id, home.World.Ui.Focus.Widget!.GetComponent<RoomObjectSelectButton>()?.Id);
            Type(home, Key.Space);                              // into the hand
            home.Level.Run(0.5f);
            Type(home, Key.Space);                              // to the buttons
            Type(home, Key.Space);                              // set down
            home.Level.Run(0.5f);
        }
    }

    [Fact]
    public void ArrowsShiftWhatTheMouseHasTaken()
    {
        using var home = new PlayedHome(Bed);
        home.Open();
        home.World.Input.MovePointer(PointerChange.Mouse, new Vector2(40));
        home.Level.Run(0.1f);
        home.World.Input.MovePointer(PointerChange.Mouse, new Vector2(90));
        home.Level.Run(0.1f);
        Assert.False(FocusFrame.AreKeysInUse);
        home.Choose(Bed);
        var bed = home.Home.FindInteriorObject(Bed)!;
        var place = bed.Transform.Position;
        Type(home, Key.Right);                              // only shows where the keys are
        Type(home, Key.Right);
        Assert.Equal(place + new Vector3(0.5f, 0, 0), bed.Transform.Position);
    }

    [Fact]
    public void APieceInTheHandOfAKilledGameWaitsInTheList()
    {
        using var home = new PlayedHome(Bed, Table);
        home.Open();
        var place = home.Put(Table).Transform.Position;
        home.Choose(Bed);
        home.World.ReportFocus(false);
        home.Return(isKilled: true);
        Assert.Null(home.Home.FindInteriorObject(Bed));
        Assert.True(home.Save.WasHomeProductPurchased(Bed));
        Assert.Equal(place, home.Home.FindInteriorObject(Table)!.Transform.Position);
    }

    [Fact]
    public void WhoMovesOnePieceAfterTheOtherLosesNothingWhenTheGameIsKilled()
    {
        using var home = new PlayedHome(Bed, Table, Stool);
        home.Open();
        var (bed, table) = (home.Put(Bed), home.Put(Table));
        var (before, bedPlace) = (table.Transform.Position, bed.Transform.Position);
        // The first touch takes a piece into the hand, and sets down the one before.
        home.Drag(table, before);
        home.Drag(table, new Vector3(8, 0, 3));
        var tablePlace = table.Transform.Position;
        Assert.NotEqual(before, tablePlace);
        // Here it may not stay.
        home.Drag(bed, bedPlace);
        home.Drag(bed, tablePlace);
        Assert.True(bed.IsRefused);
        home.World.ReportFocus(false);
        home.Return(isKilled: true);
        Assert.Equal(tablePlace, home.Home.FindInteriorObject(Table)!.Transform.Position);
        Assert.Equal(bedPlace, home.Home.FindInteriorObject(Bed)!.Transform.Position);
    }

    [Fact]
    public void ASaveThatDoesNotFitTheGameAnyMoreLosesNothing()
    {
        using var home = new PlayedHome(Bed, Table, Plant);
        var middle = new Vector3(5, 0, 5);
        home.Record.InteriorObjects[Table] = new ObjectPose(new Vector3(5, 0, 0.5f), Quaternion.Identity);
        home.Return();
        Assert.False(home.Home.FindInteriorObject(Table)!.IsRefused);       // no longer in the doorway
        home.Record.InteriorObjects.Clear();
        foreach (var (id, at) in ((string, Vector3)[])[(Bed, middle), (Table, middle), ("Old_Throne", middle), (Carpet, middle)])
            home.Record.InteriorObjects[id] = new ObjectPose(at, Quaternion.Identity);
        home.Save.GetRoom(HomeRoomType.RightRoom).InteriorObjects[Carpet] = new ObjectPose(middle + 14 * Vector3.UnitX, Quaternion.Identity);
        home.Return();
        // Two pieces in one place: one of them is in the list.
        Assert.Equal([Bed, Carpet], home.Home.Rooms.SelectMany(room => room.InteriorObjects).Select(piece => piece.Type).Order());
        home.Open();
        home.Choose(Table);
        Assert.False(home.Home.FindInteriorObject(Table)!.IsRefused);
        home.Press("Done");
        Assert.Equal([Bed, Table, Carpet], home.Record.InteriorObjects.Keys.Order());
    }

    [Fact]
    public void APictureThatASaveHasInADoorwayMovesToTheBackWall()
    {
        using var home = new PlayedHome(Mask);
        home.Record.InteriorObjects[Mask] = new ObjectPose(new Vector3(0, 1.2f, 5), Vectors.Turn(0, 90, 0));
        home.Return();
        Assert.Equal(10, home.Home.FindInteriorObject(Mask)!.Transform.Position.Z, 0.01f);
    }

    [Fact]
    public void InAFullRoomEveryPieceStandsWellOrWaitsAndTheHeroCanLeave()
    {
        using var home = new PlayedHome();
        foreach (var part in GameSettings.Instance.HomePartContentDescriptors)
            home.Save.PurchaseHomeProduct(part.Id);
        home.Open();
        foreach (var part in GameSettings.Instance.HomePartContentDescriptors.Where(HomeProduct.IsFurniture))
            home.Put(part.Id);
        home.Press("Done");
        home.Level.Run(1);
        Assert.InRange(home.Room.InteriorObjects.Count, 15, 47);
        Assert.All(home.Room.InteriorObjects, piece => Assert.False(piece.IsRefused || home.Home.DeadZones.Exists(piece.IsIntersectsDeadZone)));
        Assert.Equal(home.Room.InteriorObjects.Select(piece => piece.Type).Order(), home.Record.InteriorObjects.Keys.Order());
        var hero = home.Level.Hero.GetComponent<NavAgent>()!;
        hero.SetDestination(new Vector3(5, 0, -2));
        home.Level.Run(6);
        Assert.InRange(home.Level.Hero.Position.Z, -3, -1);
    }

    private static void Type(PlayedHome home, Key key)
    {
        home.World.Input.Hold(key);
        home.Level.Run(0.05f);
        home.World.Input.Release(key);
        home.Level.Run(0.15f);
    }
}
