namespace Tidemark.Game.Tests;

/// <summary>A console without a game behind it, filled by the test.</summary>
internal sealed class ConsoleBench : IDisposable
{
    private readonly FilledConsole _console;

    /// <param name="fill">Adds pages and widgets.</param>
    /// <param name="opens">Whether the console is open at once.</param>
    /// <param name="world">The world of the console; null for an empty one.</param>
    public ConsoleBench(Action<IDevConsoleDesigner> fill, bool opens = true, World? world = null)
    {
        World = world ?? TestWorld.Create();
        _console = new FilledConsole(fill);
        _console.Init(new DevConsoleConfig());
        if (opens)
            Console.Open();
        World.Tick();
    }

    public World World { get; }
    public DevConsole Console => _console;

    /// <summary>A console with one page that holds one widget.</summary>
    public static ConsoleBench With<T>(Func<IConsoleContainerWidget, T> add, out T widget)
    {
        T? added = default;
        var bench = new ConsoleBench(designer => added = add(designer.AddPage("", scrollable: false).AddWindow("")));
        widget = added!;
        return bench;
    }

    /// <summary>Writes into a field from its beginning, letter by letter.</summary>
    public void Write(IConsoleWidget field, string text)
    {
        World.Ui.Click(field.RectTransform);
        Strike(Key.Home, shift: false);
        Strike(Key.End, shift: true);
        foreach (var letter in text)
        {
            World.Input.Type(letter.ToString());
            World.Tick();
        }
    }

    public void Strike(Key key, bool shift = false)
    {
        if (shift)
            World.Input.Hold(Key.LeftShift);
        World.Input.Hold(key);
        World.Input.Release(key);
        if (shift)
            World.Input.Release(Key.LeftShift);
        World.Tick();
    }

    public void Dispose() => World.Dispose();

    private sealed class FilledConsole(Action<IDevConsoleDesigner> fill) : DevConsole
    {
        protected override void OnInitialize(IDevConsoleDesigner designer) => fill(designer);
    }
}
