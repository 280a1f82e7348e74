using System.Globalization;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Sprites;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop.Play;

/// <summary>All that a world needs to be seen: a window, what draws into it, and the letters and icons.</summary>
internal sealed class Stage : IDisposable
{
    /// <summary>The height in pixels with which the atlas begins: enough for the splash. A large atlas would take a fifth of the time until the first picture.</summary>
    private const int FirstAtlasHeight = 512;

    /// <summary>The height in pixels to which the atlas grows after the first picture. It is enough for the first minutes: to grow again would stop the game for a moment.</summary>
    private const int AtlasHeight = 2048;

    /// <summary>The height in pixels of an atlas that is hardly ever full.</summary>
    private const int LargeAtlasHeight = 4096;

    private readonly BakeCache _bakes;
    private readonly Atlas _atlas = new(startHeight: FirstAtlasHeight);

    // The system's language. It is read at the start, as the game later sets its own language on this thread.
    private readonly string _language = CultureInfo.CurrentUICulture.Name;

    /// <exception cref="StartException">There is no display, or its driver is too old.</exception>
    public Stage((int Width, int Height)? size, bool isHidden)
    {
        // Opening the window takes longest, so another thread looks after the folder of baked content meanwhile.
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
    /// <param name="between">The moment to show between the last two ticks, from 0 for the earlier one to 1 for the later one.</param>
    public void Draw(World world, float between)
    {
        Art.Work();
        Device.Draw(world.Graphics.Pictures, between, Window.Target);
        // Grown after the first picture, while the atlas holds only what the splash shows, so that there is little to copy.
        _atlas.Grow(AtlasHeight);
    }

    /// <summary>Makes the atlas higher if it is nearly full. That takes a while, so call it only while something covers the picture.</summary>
    public void MakeRoom() => _atlas.MakeRoom(LargeAtlasHeight);

    public void Dispose()
    {
        Art.Dispose();
        Device.Dispose();
        Window.Dispose();
    }
}
