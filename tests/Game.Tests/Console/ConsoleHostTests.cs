/*
 * Checks how a DevConsole is set up, opened, closed, paged and added to an app host. Most tests
 * fill a ConsoleBench through a designer callback, which runs while the bench's constructor
 * initialises the console, so pages and widgets exist once the constructor returns. The test of
 * the host instead starts the whole app in a fresh world for each way of adding a console.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ConsoleHostTests
{
    [Fact]
    public void EverybodyHearsOfTheOpeningInOrderAndOfTheEndTheOtherWayRound()
    {
        var diary = new List<string>();
        using var bench = new ConsoleBench(designer =>
        {
            foreach (var page in (string[])["A", "B"])
            {
                var place = designer.AddPage(page, scrollable: true);
                foreach (var window in (string[])["1", "2"])
                    place.AddWidget(new Listener(page + window, diary));
            }
        });
        // The bench has already opened the console, so this call must tell nobody again: each name
        // stands in the diary once, page by page and window by window.
        bench.Console.Open();
        Assert.Equal("A1 A2 B1 B2", string.Join(' ', diary));
        diary.Clear();
        bench.Console.Close();
        // A second Close is silent too, or the names would stand in the diary twice.
        bench.Console.Close();
        Assert.Equal("B2 B1 A2 A1", string.Join(' ', diary));
    }

    [Fact]
    public void ActionsMayAddFurtherOnesButNotForEver()
    {
        var passes = 0;
        using (new ConsoleBench(designer => designer.AddInitializeAction(Again)))
            Assert.Equal(512, passes);
        // Again stops adding itself at its 512th pass, which is still allowed. ForEver never
        // stops, so initialisation gives up with an exception, and that comes out of the bench's
        // constructor.
        var error = Assert.Throws<InvalidOperationException>(() => new ConsoleBench(static designer => designer.AddInitializeAction(ForEver)));
        Assert.StartsWith("Invokation cycle detected.", error.Message, StringComparison.Ordinal);
        // Init was never called on this console, so Open refuses.
        Assert.Equal("Dev console is not inited yet.", Assert.Throws<InvalidOperationException>(new DevConsole().Open).Message);

        void Again(IDevConsoleDesigner designer)
        {
            if (++passes < 512)
                designer.AddInitializeAction(Again);
        }

        static void ForEver(IDevConsoleDesigner designer) => designer.AddInitializeAction(ForEver);
    }

    /// <summary>Ways to add a console, and whether there is one then.</summary>
    private static readonly (Func<IAppHostBuilder, IAppHostBuilder> Add, bool IsThere)[] Ways =
    [
        (static builder => builder.AddDevConsole<DevConsole>(), true),
        (static builder => builder.AddDevConsole<DevConsole>(new DevConsoleConfig()), true),
        (static builder => builder.AddDevConsole<DevConsole>(static () => false), false),
        (static builder => builder.AddDevConsole<DevConsole>(new DevConsoleConfig(), static () => false), false),
    ];

    [Fact]
    public void AConsoleComesWithTheGameUnlessItsConditionForbidsIt()
    {
        foreach (var (add, isThere) in Ways)
        {
            using var world = TestWorld.Create();
            world.RunUntil(add(AppHost.CreateDefault()).RunAsync());
            // A condition that returns false must leave no console at all, whether or not a config
            // is given.
            Assert.Equal(isThere, ServiceNullableSingleton<IDevConsole>.Instance is not null);
        }
    }

    [Fact]
    public void PagesTurnByKeysAndByASwipeAndRestOnAWholeOne()
    {
        using var bench = new ConsoleBench(static designer =>
        {
            for (var page = 0; page < 3; page++)
                designer.AddPage("", scrollable: true).AddWindow("Window").AddText("Words");
        });
        var (world, dashboard) = (bench.World, bench.Console.Dashboard!);
        bench.Strike(Key.PageDown);
        world.Run(1);
        Assert.Equal(1, dashboard.SelectedPageIndex);
        bench.Strike(Key.PageDown);
        world.Run(1);
        // Page 2 is the last of three, so this third stroke must not lead past it or round to the
        // first.
        bench.Strike(Key.PageDown);
        world.Run(1);
        Assert.Equal(2, dashboard.SelectedPageIndex);

        var drags = new List<string>();
        var list = dashboard.Pages[2].RectTransform.SceneObject.GetComponentsInChildren<NestedScrollRect>()[0];
        list.BeginDrag += _ => drags.Add("begin");
        list.EndDrag += _ => drags.Add("end");
        var size = world.Platform.Window.Size;
        world.Input.PressPointer(0, size / 2);
        // Ten steps of 1/25 carry the pointer 0.4 of the width to the right, and it is released at
        // 0.44, still inside the window as it started in the middle. A drag to the right brings
        // back the page before, so 2 becomes 1.
        for (var step = 1; step <= 10; step++)
        {
            world.Input.MovePointer(0, size / 2 + new Vector2(step * size.X / 25, 0));
            world.Tick();
        }
        world.Input.ReleasePointer(0, size / 2 + new Vector2(size.X * 0.44f, 0));
        world.Run(1);
        Assert.Equal(1, dashboard.SelectedPageIndex);
        // The list inside the page hears of the drag exactly once at each end, although the swipe
        // turns the pages.
        Assert.Equal(["begin", "end"], drags);
        var scroll = world.Find<ConsoleDashboardScroll>()!;
        // The content is shifted left by one cell for each page before the selected one, so page 1
        // rests at minus one cell.
        Assert.Equal(-scroll.CellSizeWithSpacing.X, scroll.ContentPosition.X, 0.5f);

        ((HeadlessWindow)world.Platform.Window).Size = new Vector2(1920, 1080);
        world.Run(0.5f);
        Assert.Equal(1, dashboard.SelectedPageIndex);
        // The cell size is read anew after the window has changed, so the same page must have been
        // aligned to the new width.
        Assert.Equal(-scroll.CellSizeWithSpacing.X, scroll.ContentPosition.X, 0.5f);
    }

    /// <summary>
    /// All listeners share one diary, so the order of its entries is the order of the calls.
    /// Opening and closing write the same name, which is why the test clears the diary in between.
    /// </summary>
    private sealed class Listener(string name, List<string> diary) : CustomConsoleWindow, IConsoleOpeningHandler, IConsoleClosedHandler
    {
        public void OnConsoleOpening() => diary.Add(name);
        public void OnConsoleClosed() => diary.Add(name);
    }
}
