using System.Globalization;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Sprites;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop.Play;

/// <summary>All that a world needs to be seen: a window, what draws into it, and the letters and icons.</summary>
internal sealed class Stage : IDisposable
{
    /// <summary>Enough for the splash. A large atlas would take the first picture a fifth of its time.</summary>
    private const int FirstAtlasHeight = 512;

    /// <summary>Enough for the first minutes; growing stops the picture.</summary>
    private const int AtlasHeight = 2048;

    /// <summary>Hardly ever full.</summary>
    private const int LargeAtlasHeight = 4096;

    private readonly BakeCache _bakes;
    private readonly Atlas _atlas = new(startHeight: FirstAtlasHeight);

    // The game sets its own on this thread later.
    private readonly string _language = CultureInfo.CurrentUICulture.Name;

    /// <exception cref="StartException">There is no display, or its driver is too old.</exception>
    public Stage((int Width, int Height)? size, bool isHidden)
    {
        // Opening the window takes longest, so the rest is done meanwhile.
        var bakes = Task.Run(() =>
        {
            UserFolder.RemoveOldBakes();
            return new BakeCache(UserFolder.Baked);
        });
        Window = new GameWindow(size, isHidden);
        Device = new GraphicsDevice(Window.Gl);
        _bakes = bakes.Result;
        Art = new UiArt(Device, _bakes, _atlas);
    }

    public GameWindow Window { get; }
    public GraphicsDevice Device { get; }
    public UiArt Art { get; }

    public Platform Platform => new() { Language = _language, Bakes = _bakes, Window = Window, Glyphs = Art.Glyphs, Sprites = Art.Sprites, Graphics = Device };

    /// <summary>Draws the next picture of the window.</summary>
    /// <param name="between">How far the picture lies from the last but one tick (0) to the last (1).</param>
    public void Draw(World world, float between)
    {
        Art.Work();
        Device.Draw(world.Graphics.Pictures, between, Window.Target);
        // Before anything comes that the splash does without: what was never drawn need not be copied.
        _atlas.Grow(AtlasHeight);
    }

    /// <summary>Gets ready for what the player is going to see, while something covers the picture.</summary>
    public void MakeRoom() => _atlas.MakeRoom(LargeAtlasHeight);

    public void Dispose()
    {
        Art.Dispose();
        Device.Dispose();
        Window.Dispose();
    }
}
