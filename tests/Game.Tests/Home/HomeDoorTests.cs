using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HomeDoorTests
{
    [Theory]
    [InlineData(0, 1, 0, 5, -4)]
    [InlineData(0, -1, 0, 5, 14)]
    [InlineData(-1, 0, 0, 14, 5)]
    [InlineData(1, 0, 0, -4, 5)]
    [InlineData(-1, 0, 1, 10, -2.5f)]
    [InlineData(0.6f, 0.8f, 0, 0, 0)]
    public void DoorsStandAroundTheFirstRoom(float eastward, float northward, int vertical, float x, float z) =>
        Assert.Equal(new Vector3(x, 0, z), HomeDoor.CalculatePosition(new Vector3(eastward, 0, northward), vertical));

    [Fact]
    public void ADoorThatWasLockedCanBeTriedAgain()
    {
        using var home = new PlayedHome();
        var door = HomeDoor.Create(HomeRoomType.RightRoom, HomeDoorType.HomeExit, Vector3.UnitZ, 0);
        door.Transform.Position = new Vector3(7.5f, 0, 3);
        Enter();
        Assert.Equal(GameSaveData.HomeName, home.Save.CurrentLocation);
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(new Vector3(3, 0, 3));
        home.Level.Run(0.3f);
        home.Save.HomeLevel = 1;
        home.Level.Run(6);                              // until the new room has been shown
        Enter();
        Assert.Equal(GameSaveData.LevelName, home.Save.CurrentLocation);

        void Enter()
        {
            home.Level.Hero.GetComponent<NavAgent>()!.Warp(door.Transform.Position);
            home.Level.Run(0.3f);
        }
    }

    [Theory]
    [InlineData(5)]
    [InlineData(11)]                                        // on a dragon
    public void OnlyWhoStopsInTheExitOrGoesOnLeavesHome(float speed)
    {
        using var home = new PlayedHome();
        home.Level.Hero.GetComponent<NavAgent>()!.Speed = speed;
        var exit = home.World.FindAll<HomeDoor>().Find(static door => door.IsExit)!.GetComponent<PlayerActionTrigger>()!;
        home.Level.WalkTo(5, -2);
        var wasInside = false;
        home.World.Input.Hold(Key.Down);
        home.World.RunUntil(() => exit.Targets.Count > 0, 2);
        home.World.Input.Hold(Key.Right);
        home.World.Input.Release(Key.Down);
        for (var step = 0; step < 10; step++)
        {
            wasInside |= exit.Targets.Count > 0;
            home.Level.Run(0.1f);
        }
        home.World.Input.Release(Key.Right);
        Assert.Equal((true, GameSaveData.HomeName), (wasInside, home.Save.CurrentLocation));
        home.Level.WalkTo(5, -2);
        home.Level.Walk(Key.Down, 1.2f);
        Assert.Equal(GameSaveData.LevelName, home.Save.CurrentLocation);
    }

    /// <summary>On the doorstep the arrow goes, as if the hero had arrived. A hero who comes out may take a step back without going in again.</summary>
    [Fact]
    public void WhoStopsOnTheDoorstepGoesIn()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Place_HomeProduct_Bed");
        level.Walk(Key.Down, 0.3f);
        var steps = level.World.FindAll<HomeDoor>()[0].SceneObject.Transform.Parent!.SceneObject.Find("Doorstep")!.Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(steps - 0.5f * Vector3.UnitZ);
        Assert.True(level.World.RunUntil(() => Location.Instance is { Home: true } && Location.WasPlayerSpawned, 10));
        level.Run(1);
        level.Walk(Key.Down, 1.5f);
        Assert.True(level.World.RunUntil(() => Location.Instance is { Home: false } && Location.WasPlayerSpawned, 10));
        level.Run(1);
        level.Walk(Key.Up, 0.3f);
        level.Run(1);
        Assert.Equal(GameSaveData.LevelName, level.Save.CurrentLocation);
    }

    /// <summary>The hero enters the room by himself while the player still holds the key that led him through the door.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.9f)]
    public void WhoComesInSweepsNothingBeforeHeGoesThere(float held)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Buy_HomeProduct_Bed");
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.FindAll<HomeDoor>()[0].Transform.Position - 2.5f * Vector3.UnitZ);
        level.World.Input.Hold(Key.Up);
        Assert.True(level.World.RunUntil(() => Location.Instance is { Home: true } && Location.WasPlayerSpawned, 10));
        level.Run(held);
        level.World.Input.Release(Key.Up);
        level.Run(3);
        var heap = HomeRoomSet.Instance!.NextHeap!.Position;
        Assert.DoesNotContain(Enumerable.Range(0, 3), number => level.Save.IsTrashCleaned(HomeRoomType.DefaultRoom, number));
        level.WalkTo(heap.X + 1, heap.Z);
        level.Run(2);
        Assert.Contains(Enumerable.Range(0, 3), number => level.Save.IsTrashCleaned(HomeRoomType.DefaultRoom, number));
    }

    /// <summary>A hero on the sand would run back to the arrow at the exit, and be in the house again.</summary>
    [Fact]
    public void NobodyGetsPastTheExitToTheBeach()
    {
        using var home = new PlayedHome();
        Assert.All(home.World.FindAll<HomeShopPlace>(), stand => Assert.True(Nearest.CanWalkTo(stand.Transform.Position)));
        Assert.False(Nearest.CanWalkTo(new Vector3(5, 0, -11)));
    }

    [Fact]
    public void AWallCanLeaveAWayThroughItAndBeWholeAgain()
    {
        using var home = new PlayedHome();
        Assert.Same(home.World.Content.Find<ModelRecipe>("Walls_Doorway"), Show(isDoor: true));
        Assert.Same(home.World.Content.Find<ModelRecipe>("Walls_Palm"), Show(isDoor: false));

        static ModelRecipe? Show(bool isDoor)
        {
            var wall = HomeWall.Create("Walls_Palm", Vector3.Zero, Vector3.UnitX, isDoor);
            var look = wall.GetComponentInChildren<Model>()!.Shape;
            wall.Destroy();
            return look;
        }
    }

    [Fact]
    public void FurnitureBringsTheNextLevelAndWithItAPresent()
    {
        using var home = new PlayedHome("Tropical_Bed_Brown", "Tropical_Sofa", "Vintage_Armchair");
        home.Open();
        foreach (var id in (ReadOnlySpan<string>)["Tropical_Bed_Brown", "Tropical_Sofa", "Vintage_Armchair"])
            home.Put(id);
        home.Press("Done");
        Assert.True(home.Save.HomeXPLevel > 1);
        var owned = home.Save.GetPurchasedHomeProducts().Count;
        Assert.True(home.World.RunUntil(() => home.World.Find<OfferResource>() is not null, 6));
        home.Level.Run(1);
        home.Level.Hero.GetComponent<NavAgent>()!.Warp(home.World.Find<OfferResource>()!.Transform.Position);
        Assert.True(home.World.RunUntil(() => home.Save.GetPurchasedHomeProducts().Count > owned, 6));
        // He has time to see what it is.
        home.Level.Run(1.2f);
        Assert.NotNull(home.World.Find<HomeProductPackResource>());
        home.Level.Run(2);
        Assert.Null(home.World.Find<HomeProductPackResource>());
    }

    /// <summary>The task card also asks at home where there is game to hunt.</summary>
    [Fact]
    public void NobodyHuntsAtHome()
    {
        using var home = new PlayedHome();
        Assert.Null(Nearest.Game(ResourceType.Wood, null));
    }
}
