using System.Reflection;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Windows;
using Tidemark.Game;

namespace Tidemark.Benchmarks.Pictures;

/// <summary>What a picture of the test ground costs in every quality, with a tick before each.</summary>
public sealed class IslandPictures : Benchmark
{
    private const double MostTime = 50;             // milliseconds, without a graphics card

    public override void Run(Table table)
    {
        using var window = new GameWindow((1280, 720), isHidden: true);
        using var device = new GraphicsDevice(window.Gl);
        var content = new ContentLibrary(Assembly.Load("Tidemark.Game"));
        var platform = new Platform { Window = window, Graphics = device };
        content.AddFolder(platform.ContentFolder);
        using var world = new World(content, platform: platform);
        GameStart.Begin("TestGround");
        world.Run(1);
        for (var step = 0; step < PictureQuality.Steps.Count; step++)
        {
            device.Wish = PictureQuality.Steps[step];
            table.Measure($"a picture of the island, 1280x720, quality {PictureQuality.Steps.Count - step} of {PictureQuality.Steps.Count}", Draw, times: 20, atMost: step == PictureQuality.WithoutCard ? MostTime : null);
        }

        void Draw()
        {
            world.Tick();
            device.Draw(world.Graphics.Pictures, 0.5f, window.Target);
            window.Gl.Finish();
        }
    }
}
