using System.Text;
using SkiaSharp;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Text;
using Tidemark.Desktop.Windows;

namespace Tidemark.Desktop.Sprites;

/// <summary>Draws every model on one sheet and every sprite on another.</summary>
internal static class ArtSheets
{
    private const int Cell = 176, LabelHeight = 24, LabelSize = 14;

    public static void Draw(ContentLibrary content, string folder)
    {
        using var window = new GameWindow((64, 64), isHidden: true);
        using var device = new GraphicsDevice(window.Gl);
        using var fonts = new FontShelf();
        var bakes = new BakeCache(UserFolder.Baked);
        var camera = new ModelCamera(device, Cell);
        var models = content.Names<ModelRecipe>().Order(StringComparer.OrdinalIgnoreCase).Select(name => (name, content.Find<ModelRecipe>(name)!)).ToArray();
        Parallel.ForEach(models, model => model.Item2.ShadedMesh(bakes));
        var icons = new IconStore(device, bakes);

        Directory.CreateDirectory(folder);
        Write(Path.Combine(folder, "models.png"), fonts, new SKColor(236, 214, 170),
            [.. models.Select(model => ($"{model.name} {model.Item2.ShadedMesh(bakes).Indices.Length / 3}", camera.Take(model.Item2.ShadedMesh(bakes), model.Item2.Front, model.Item2.Tilt)))]);
        Write(Path.Combine(folder, "icons.png"), fonts, new SKColor(96, 132, 190),
            [.. content.Names<Sprite>().Order(StringComparer.OrdinalIgnoreCase).Select(name => (name, Draw(content.Find<Sprite>(name)!, icons)))]);
    }

    private static Color32[] Draw(Sprite sprite, IconStore icons)
    {
        if (sprite.Model is null)
            return SignPainter.Paint(sprite, Cell);
        var icon = icons.Find(sprite.Model, Cell);
        while (!icon.IsCompleted)
            icons.DrawNext();
        return icon.GetAwaiter().GetResult();
    }

    private static void Write(string file, FontShelf fonts, SKColor background, (string Name, Color32[] Picture)[] cells)
    {
        var columns = (int)MathF.Ceiling(MathF.Sqrt(cells.Length * 1.6f));
        var rows = (cells.Length + columns - 1) / Math.Max(columns, 1);
        using var bitmap = new SKBitmap(Math.Max(columns, 1) * Cell, Math.Max(rows, 1) * (Cell + LabelHeight));
        using var canvas = new SKCanvas(bitmap);
        using var font = fonts.Find(new Rune('a'), Font.Bold, 0, false) is >= 0 and var number ? fonts[number].At(LabelSize) : new SKFont { Size = LabelSize };
        using var ink = new SKPaint { IsAntialias = true, Color = new SKColor(45, 53, 97) };
        canvas.Clear(background);
        for (var i = 0; i < cells.Length; i++)
        {
            var (x, y) = (i % columns * Cell, i / columns * (Cell + LabelHeight));
            using var image = Pixels.ToImage(cells[i].Picture, Cell);
            canvas.Save();
            canvas.Translate(x, y + Cell);
            canvas.Scale(1, -1);
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
            canvas.Restore();
            canvas.DrawText(cells[i].Name, x + Cell / 2, y + Cell + LabelSize, SKTextAlign.Center, font, ink);
        }
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }
}
