using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ChartTests
{
    /// <summary>The islands in their order, home being the first.</summary>
    [Theory]
    [InlineData(5, 4, false, 5, 1280, 720)]
    [InlineData(5, 4, false, 5, 540, 1170)]
    [InlineData(5, 0, true, 5, 1280, 720)]
    [InlineData(9, 8, false, 9, 1280, 720)]                 // the last one, at the upper end
    [InlineData(9, 0, true, 9, 540, 1170)]
    [InlineData(5, 5, true, 5, 1280, 720)]                  // there is still something to do where he is
    [InlineData(4, 0, false, 0, 1280, 720)]                 // he has yet to light the hollow
    [InlineData(10, 9, true, 0, 1280, 720)]
    public void TheChartOpensWhereTheRoadLeadsEachTime(int done, int here, bool wasVoyageBegun, int goal, float width, float height)
    {
        var window = new Vector2(width, height);
        using var world = new World(GameContent.Shared, TestWorld.FirstDay, new Platform { Window = new HeadlessWindow { Size = window } });
        ScreenSamples.Prepare("en");
        var (save, islands) = (GameSaveData.Current, GameSettings.Instance.IslandMapContainers);
        foreach (var island in islands.Take(done))
            save.IslandWasCompleted(island.LevelName);
        save.CurrentLocation = islands[here].LevelName;
        if (wasVoyageBegun)
            save.SetTutorialStateValue("See_All_Islands", 0);
        // At first the new island still has to open, but nobody waits for it.
        for (var time = 0; time < 2; time++)
        {
            IslandsMapScreen.Show(callback: null);
            world.Run(0.6f);
            var place = UiFocus.PlaceOf(world.FindAll<IslandMap>().Find(island => island.Index == goal)!);
            Assert.True(place.Min.X >= 0 && place.Min.Y >= 0 && place.Max.X <= window.X && place.Max.Y <= window.Y, $"The player does not see the island, which lies at {place}.");
            if (time == 0)
                TakeKeys(world);
            Assert.Equal(goal, world.Ui.Focus.Widget?.GetComponent<IslandMap>()?.Index);
            UIScreenLayout.FindScreen<IslandsMapScreen>()!.Close();
            world.Run(1);
        }
    }

    [Fact]
    public void TheChartStaysWhereThePlayerScrolledItWhenTheWindowChangesItsSize()
    {
        var window = new HeadlessWindow { Size = new Vector2(1280, 720) };
        using var world = new World(GameContent.Shared, TestWorld.FirstDay, new Platform { Window = window });
        ScreenSamples.Prepare("en");
        IslandsMapScreen.Show(callback: null);
        world.Run(0.6f);
        var chart = world.FindAll<IslandMap>()[0].Transform.Parent!.GetComponent<Box>()!;
        chart.Position -= 500 * Vector2.UnitY;
        world.Run(0.5f);
        var scrolled = chart.Position.Y;
        window.Size = new Vector2(1300, 720);
        world.Run(0.5f);
        Assert.Equal(scrolled, chart.Position.Y, 1f);
    }

    [Fact]
    public void AnIslandThatIsStillClosedSaysWhy()
    {
        using var world = new World(GameContent.Shared, TestWorld.FirstDay);
        ScreenSamples.Prepare("en");
        IslandsMapScreen.Show(callback: null);
        world.Run(0.6f);
        var closed = world.FindAll<IslandMap>().Find(island => island.Index == 2)!;
        var place = UiFocus.PlaceOf(closed).Center;
        world.Input.PressPointer(PointerChange.Mouse, place);
        world.Tick();
        world.Input.ReleasePointer(PointerChange.Mouse, place);
        world.Run(0.2f);
        Assert.Equal((IslandMapState.Locked, "island_closed_key"), (closed.State, world.Find<CommonAlert>()?.GetComponentInChildren<LocalizedTextModule>()!.Key));
    }

    /// <summary>The first key only shows the frame.</summary>
    private static void TakeKeys(World world)
    {
        world.Input.Hold(Key.Down);
        world.Run(0.1f);
        world.Input.Release(Key.Down);
        world.Run(0.1f);
    }
}
