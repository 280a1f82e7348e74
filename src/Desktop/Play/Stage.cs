using System.Globalization;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Sprites;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop.Play;

/// <summary>What a world needs to be seen: a window, the graphics device, letters and icons.</summary>
internal sealed class Stage : IDisposable
{
    /// <summary>Pixels. With a higher atlas, the first picture would come later.</summary>
    private const int FirstAtlasHeight = 512;

    /// <summary>Pixels. The atlas grows to this height after the first picture.</summary>
    private const int AtlasHeight = 2048;

    /// <summary>Pixels. Between two levels, a nearly full atlas may grow up to this height.</summary>
    private const int LargeAtlasHeight = 4096;

    private readonly BakeCache _bakes;
    private readonly Atlas _atlas = new(startHeight: FirstAtlasHeight);

    // The system's language, read before the game sets its own.
    private readonly string _language = CultureInfo.CurrentUICulture.Name;

    /// <exception cref="StartException">There is no display, or its driver is too old.</exception>
    public Stage((int Width, int Height)? size, bool isHidden)
    {
        // Opening the window takes long, so another thread looks after the baked content meanwhile.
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

    /// <param name="between">The moment to show between the last two ticks, from 0 for the earlier one to 1 for the later one.</param>
    public void Draw(World world, float between)
    {
        Art.Work();
        Device.Draw(world.Graphics.Pictures, between, Window.Target);
        // The atlas grows after the first picture, while it holds little that must be copied.
        _atlas.Grow(AtlasHeight);
    }

    /// <summary>Makes a nearly full atlas higher. That stops the game for a moment, so call this while something covers the picture.</summary>
    public void MakeRoom() => _atlas.MakeRoom(LargeAtlasHeight);

    public void Dispose()
    {
        Art.Dispose();
        Device.Dispose();
        Window.Dispose();
    }
}
