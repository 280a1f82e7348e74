using System.Numerics;
using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>Draws the screens on sheets, one sheet for each language and shape of the window.</summary>
internal static class ScreenSheets
{
    private static readonly string[] Languages = ["en", "zh"];
    private static readonly (string Name, int Width, int Height, int Columns)[] Windows = [("tall", 540, 960, 5), ("wide", 960, 540, 3), ("broad", 1280, 540, 2)];

    /// <param name="name">The one screen to draw, such as "Shop"; null for all screens.</param>
    public static void Draw(ContentLibrary content, string folder, string? name = null)
    {
        var samples = name is null ? ScreenSamples.All : [ScreenSamples.Find(name)];
        using var stage = new Stage((64, 64), isHidden: true);
        foreach (var (shape, width, height, columns) in Windows)
        {
            using var camera = new PictureTaker(stage, new Vector2(width, height));
            foreach (var language in Languages)
            {
                var sheet = new PictureSheet(width, height, Math.Min(columns, samples.Count), samples.Count);
                foreach (var sample in samples)
                {
                    var platform = stage.Platform with { Window = new HeadlessWindow { Size = new Vector2(width, height) } };
                    using var world = new World(content, new DateTime(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc), platform);
                    ScreenSamples.Prepare(language);
                    sample.Open();
                    world.Run(sample.OpeningTime);
                    sheet.Add(camera.Take(world));
                }
                sheet.Write(Path.Combine(folder, $"{(name is null ? "" : name + "-")}{shape}-{language}.png"));
            }
        }
    }
}
