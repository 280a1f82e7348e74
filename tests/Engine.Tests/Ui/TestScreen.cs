using System.Numerics;

namespace Tidemark.Engine.Tests;

/// <summary>One screen written as content, in a window of any shape.</summary>
internal sealed class TestScreen : IDisposable
{
    public TestScreen(string content, int width = 1080, int height = 1920, params string[] prefabs)
    {
        Window = new HeadlessWindow { Size = new Vector2(width, height) };
        var library = new ContentLibrary(typeof(TestScreen).Assembly);
        foreach (var prefab in prefabs)
            library.AddText(prefab.Split('\n')[0].Trim('#', ' ') + ".prefab.yaml", prefab);
        library.AddText("Test.scene.yaml", "/Screen:\n  Canvas:\n" + string.Join('\n', content.Split('\n').Select(line => "  " + line)));
        World = new World(library, platform: new Platform { Window = Window }) { ThrowsErrors = true };
        Root = World.LoadScene("Test").Roots[0];
        World.Tick();
    }

    public World World { get; }
    public HeadlessWindow Window { get; }
    public SceneObject Root { get; }

    public Box this[string path] => Find<Box>(path);

    public T Find<T>(string path) where T : class =>
        (Root.Find(path) ?? throw new ArgumentException($"There is no '{path}'.")).GetComponent<T>() ?? throw new ArgumentException($"'{path}' has no {typeof(T).Name}.");

    /// <summary>Left, top, width and height on the screen, in units from the upper left corner.</summary>
    public string PlaceOf(string path)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        this[path].GetCorners(corners);
        var size = World.Ui.Size;
        return FormattableString.Invariant($"{corners[1].X + size.X / 2:0.#} {size.Y / 2 - corners[1].Y:0.#} {corners[3].X - corners[1].X:0.#} {corners[1].Y - corners[3].Y:0.#}");
    }

    /// <summary>The pixel that shows a point given in units from the upper left corner.</summary>
    public Vector2 Pixel(float x, float y) => new Vector2(x, World.Ui.Size.Y - y) * World.Ui.Scale;

    public void Dispose() => World.Dispose();
}
