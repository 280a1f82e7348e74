namespace Tidemark.Game.Tests;

/// <summary>
/// A small world with whatever a test puts on the screen. Make it inside the test: what is awaited comes back to the thread that
/// made the world, and the test runner has a context of its own for everything outside.
/// </summary>
internal sealed class UiBench : IDisposable
{
    public UiBench(string scene, params (string File, string Text)[] files)
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly, typeof(UiBench).Assembly);
        content.AddText("Bench.scene.yaml", scene);
        foreach (var (file, text) in files)
            content.AddText(file, text);
        World = new World(content, new DateTime(2030, 1, 1)) { ThrowsErrors = true };
        Scene = World.LoadScene("Bench");
        World.Tick();
    }

    public World World { get; }
    public Scene Scene { get; }

    /// <summary>The component at a path of the scene.</summary>
    public T Get<T>(string path) where T : class => Scene.Find(path)!.GetComponent<T>()!;

    public void Run(float seconds) => World.Run(seconds);

    /// <summary>Touches a widget as a player would, and lets go at once.</summary>
    public void Tap(Component widget)
    {
        World.Ui.Click(widget);
        World.Tick();
    }

    public void Dispose() => World.Dispose();
}
