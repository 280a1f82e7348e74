/*
 * Checks the log page of the console and the overlay that counts errors over the running game.
 * Begin builds the bench and stores the page in _page, which Rows, Button and Number read, so a
 * test has to call Begin before any of them.
 */
namespace Tidemark.Game.Tests;

public sealed class ConsoleLogTests
{
    private EngineLogConsolePage _page = null!;

    [Fact]
    public void AFloodIsCountedAndItsNewestMessagesCanBeRead()
    {
        using var bench = Begin(opens: true);
        for (var i = 0; i < 10_000; i++)
            Log.Info($"Message {i}");
        bench.World.Run(1);
        Assert.Equal("10000", Number("Info"));
        // Messages are counted although no row is shown, since info messages stay hidden until
        // their switch is clicked.
        Assert.Empty(Rows());
        bench.World.Ui.Click(Button("Info"));
        bench.World.Run(0.1f);
        Assert.Equal("Message 9999", Rows()[^1].Record.Message);
        // Rows exist only for a small part of the 10,000 records; one row per record would break
        // this range.
        Assert.InRange(Rows().Count, 5, 40);

        bench.World.Ui.Click(Button("Clear"));
        bench.World.Tick();
        Assert.Equal("0", Number("Info"));
        Assert.Empty(Rows());
    }

    [Fact]
    public void AnErrorIsSeenOverTheGameAndReadInTheConsole()
    {
        using var bench = Begin(opens: false);
        var overlay = bench.World.Find<EngineLogOverlay>()!;
        // The error comes from another thread, and Join makes sure it has been logged before the
        // world runs on.
        var diver = new Thread(static () => Log.Error("Lost <b>", new InvalidOperationException("No rope")));
        diver.Start();
        diver.Join();
        Log.Warning("Careful");
        bench.World.Run(0.1f);
        Assert.Equal("1", overlay.ErrorsCounter.GetComponentInChildren<Text>()!.Value);
        bench.World.Run(3);
        // The counter over the game is short-lived: it is there after 0.1 seconds and gone after
        // three more.
        Assert.Null(overlay.ErrorsCounter.GetComponentInChildren<Text>());

        bench.Console.Open();
        bench.World.Run(0.1f);
        bench.World.Ui.Click(Assert.Single(Rows()));
        bench.World.Tick();
        var details = _page.GetComponentInChildren<LogRecordDetailsView>()!;
        bench.World.Ui.Click(details.GetComponentsInChildren<ConsoleButton>().Find(button => button.Text == "Copy")!);
        Assert.Contains($"Message:{Environment.NewLine}Lost <b>", bench.World.Platform.Window.Clipboard, StringComparison.Ordinal);
        Assert.Contains("No rope", bench.World.Platform.Window.Clipboard, StringComparison.Ordinal);
        // Escape closes the details first and leaves the console itself open.
        bench.Strike(Key.Escape);
        Assert.False(details.SceneObject.IsActive);
        Assert.True(bench.Console.IsOpen);
    }

    [Fact]
    public void AClosedConsoleTakesNoMemory()
    {
        using var bench = Begin(opens: true);
        bench.Console.Close();
        // One second passes before the measurement, so that what closing itself allocates is not
        // counted.
        bench.World.Run(1);
        Assert.Equal(0, Memory.TakenBy(() => bench.World.Run(1)));
    }

    private ConsoleBench Begin(bool opens) => new(
        designer =>
        {
            new LogRecordsCache().TrySetAsCurrent();
            _page = designer.AddEngineLogPage();
        },
        opens);

    private List<LogRecordView> Rows() => _page.GetComponentsInChildren<LogRecordView>();
    private ToolbarToggleButton Button(string name) => _page.SceneObject.Find("Tools/" + name)!.GetComponent<ToolbarToggleButton>()!;
    private string Number(string name) => Button(name).BottomText;
}
