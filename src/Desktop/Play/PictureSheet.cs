namespace Tidemark.Desktop.Play;

/// <summary>Puts pictures of the same size on one sheet.</summary>
internal sealed class PictureSheet(int width, int height, int columns, int count)
{
    private readonly int _columns = Math.Min(columns, count);
    private readonly int _rows = (count + columns - 1) / columns;
    private readonly Color32[] _pixels = new Color32[Math.Min(columns, count) * width * ((count + columns - 1) / columns) * height];
    private int _next;

    /// <param name="picture">Pixels in rows from the bottom up.</param>
    public void Add(Color32[] picture)
    {
        var (left, bottom) = (_next % _columns * width, (_rows - 1 - _next / _columns) * height);
        for (var row = 0; row < height; row++)
            picture.AsSpan(row * width, width).CopyTo(_pixels.AsSpan((bottom + row) * _columns * width + left));
        _next++;
    }

    public void Write(string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, Png.Encode(_pixels, _columns * width, _rows * height));
    }
}
