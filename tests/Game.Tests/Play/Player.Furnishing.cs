namespace Tidemark.Game.Tests;

// His own house: he sweeps it, buys furniture and finds a place for it.
internal sealed partial class Player
{
    private static bool IsAtHome => HomeRoomSet.Instance is not null;

    /// <summary>Goes in by the door, or out again.</summary>
    public void ChangeHouse(bool goesIn)
    {
        if (IsAtHome == goesIn)
            return;
        var door = World.FindAll<HomeDoor>()[0].GetComponent<Collider>()!.Bounds.Center;
        bool IsThrough() => IsAtHome == goesIn;
        WalkTo(door, isOver: IsThrough);
        // A chest beside his way may have stopped him. Then the door waits for his next step.
        if (!Stand(IsThrough, 3))
        {
            StepBackFrom(door);
            WalkTo(door, isOver: IsThrough);
        }
        Expect(IsThrough, 10, "The door does not open.");
        Rest(1);
    }

    private void GoToBed()
    {
        var (home, bed) = (HomeRoomSet.Instance!, "Tropical_Bed_Brown");
        WalkTo((home.FindInteriorObject(bed) ?? home.AddInteriorObject(bed)!).Transform.Position, isOver: () => !IsAtHome);
        Expect(() => !IsAtHome, 10, "He cannot sleep.");
        Rest(1);
    }

    /// <summary>Sweeps the room and furnishes it with what the house has given him.</summary>
    private void MoveIn()
    {
        Rest(HouseTime);
        ChangeHouse(goesIn: true);
        Furnish(GameSettings.Instance.FirstTutorialHomeProductPurchaseId);
    }

    private void Sweep()
    {
        // Who comes from the stands has not been in any room yet.
        if (HomeRoomSet.Instance!.CurrentRoom is null)
            WalkTo(World.FindAll<HomeRoom>().Find(place => place.Type == HomeRoomType.DefaultRoom)!.Bounds.Center with { Y = 0 });
        var room = HomeRoomSet.Instance.CurrentRoom!;
        foreach (var heap in room.GetComponentsInChildren<TrashResourceEmitter>())
        {
            WalkTo(heap.Transform.Position, 1.2f, () => !heap.SceneObject.IsActive);
            Expect(() => !heap.SceneObject.IsActive, 5, "A heap cannot be swept away.");
        }
    }

    private void BuyFurniture(string id)
    {
        if (Save.GetMoney() < GameSettings.Instance.GetHomePartEconomyDescriptor(id)!.Price)
        {
            ChangeHouse(goesIn: false);
            Earn(GameSettings.Instance.GetHomePartEconomyDescriptor(id)!.Price);
        }
        ChangeHouse(goesIn: true);
        var stand = World.FindAll<HomeShopPlace>().Find(stand => Save.GetHomeShopPlaceContainer(stand.Id).Product == id) ?? throw new StuckException($"Nobody sells {id}. {this}");
        WalkTo(stand.Transform.Position - 1.3f * System.Numerics.Vector3.UnitZ, 0.4f);
        // The stand beside it takes its own offer back first.
        Rest(1);
        Expect(() => World.Find<HomeShopPurchaseButton>() is not null, 3, $"The {id} cannot be bought.");
        Pause(2 * ReadingTime);
        Tap(World.Find<HomeShopPurchaseButton>()!.GetComponentInChildren<Button>()!);
        Expect(() => Save.WasHomeProductPurchased(id), 3, $"The {id} was not sold.");
        Rest(2);
    }

    /// <summary>Brings what the next stand at home costs.</summary>
    private void OpenStand()
    {
        var price = GameSettings.Instance.GetProductPrice("HomeRaft")[0];
        if (Owns(price.Type) < price.Count)
            ChangeHouse(goesIn: false);
        if (Owns(price.Type) + Bag.GetAvailablePlace(price.Type) < price.Count)
            Sell();
        Carry(price.Type, price.Count);
        ChangeHouse(goesIn: true);
        WalkTo(Find("RaftPlank").Transform.Position);
        HomeShopPlace? FindStand() => World.FindAll<HomeShopPlace>().Find(stand => !stand.Purchased);
        Expect(() => FindStand() is not null, 8, "There is no further stand.");
        var stand = FindStand()!;
        WalkTo(stand.Receiver!.Transform.Position, 0.4f);
        Expect(() => stand.Purchased || Owns(price.Type) == 0, 10, "Nobody takes the goods for the stand.");
        Rest(1);
        // Somebody on his way may have taken a log or two.
        if (!stand.Purchased)
            OpenStand();
    }

    /// <summary>Buys the cheapest piece that is for sale, and finds a place for it.</summary>
    private void FurnishMore()
    {
        ChangeHouse(goesIn: true);
        var piece = World.FindAll<HomeShopPlace>().Where(stand => stand.HasInteriorObject).Select(stand => Save.GetHomeShopPlaceContainer(stand.Id).Product)
            .MinBy(id => GameSettings.Instance.GetHomePartEconomyDescriptor(id)!.Price) ?? throw new StuckException($"Nobody sells furniture. {this}");
        BuyFurniture(piece);
        Furnish(piece);
    }

    private void Furnish(string id)
    {
        ChangeHouse(goesIn: true);
        // He may have left before the room was clean.
        Sweep();
        Tap("Screen/Editor");
        if (!Wait(Shows<HomeScreen>, 3))
            throw new StuckException($"The furniture editor does not open. {this}");
        Pause(3 * ReadingTime);
        var (screen, part) = (UIScreenLayout.FindScreen<HomeScreen>()!, GameSettings.Instance.GetHomePartContentDescriptor(id)!);
        Tap(screen.GetComponentsInChildren<HomeScreenTab>().Find(tab => tab.Type == part.ScreenType)!.GetComponent<Button>()!);
        Pause(2 * ReadingTime);
        Tap(screen.GetComponentsInChildren<RoomObjectSelectButton>().Find(button => button.Id == id)!.GetComponent<Button>()!);
        Pause(2 * ReadingTime);
        // A wallpaper is up at once.
        if (screen.Selected is not null)
        {
            Tap("HomeScreen/Place/Set");
            Pause(2 * ReadingTime);
        }
        Tap("HomeScreen/Done");
        if (!Wait(() => !Shows<HomeScreen>(), 3))
            throw new StuckException($"The furniture editor does not close. {this}");
        Pause(ReadingTime);
    }
}
