using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Sprites;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop.Play;

/// <summary>All that a world needs to be seen: a window, what draws into it, and the letters and icons.</summary>
internal sealed class Stage : IDisposable
{
    private readonly BakeCache _bakes;

    /// <exception cref="StartException">There is no display, or its driver is too old.</exception>
    public Stage((int Width, int Height)? size, bool isHidden)
    {
        // Both take a while.
        var bakes = Task.Run(() => new BakeCache(UserFolder.Baked));
        Window = new GameWindow(size, isHidden);
        Device = new GraphicsDevice(Window.Gl);
        _bakes = bakes.Result;
        Art = new UiArt(Device, _bakes);
    }

    public GameWindow Window { get; }
    public GraphicsDevice Device { get; }
    public UiArt Art { get; }

    public Platform Platform => new() { Bakes = _bakes, Window = Window, Glyphs = Art.Glyphs, Sprites = Art.Sprites, Graphics = Device };

    /// <summary>Draws the next picture of the window.</summary>
    /// <param name="between">How far the picture lies from the last but one tick (0) to the last (1).</param>
    public void Draw(World world, float between)
    {
        Art.Work();
        Device.Draw(world.Graphics.Pictures, between, Window.Target);
    }

    public void Dispose()
    {
        Art.Dispose();
        Device.Dispose();
        Window.Dispose();
    }
}
