using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// One texture for the pictures of all glyphs, signs and icons, so that a whole screen is drawn at once. Pictures stand in
/// rows, each row as high as its first picture. The texture grows when it is full, and starts anew when it cannot.
/// </summary>
public sealed class Atlas(int width = 2048, int startHeight = 1024, int mostHeight = 8192)
{
    /// <summary>Empty pixels around each picture, so that none shines into its neighbour.</summary>
    private const int Gap = 1;

    private readonly List<Row> _rows = [];
    private int _usedHeight;

    public Texture Texture { get; private set; } = Make(width, startHeight);

    /// <summary>Rises when the texture was replaced: what was built with it must be built anew.</summary>
    public int Version { get; private set; }

    /// <summary>Rises when all pictures were dropped: their places belong to others.</summary>
    public int Generation { get; private set; }

    /// <summary>Finds clear room for a picture.</summary>
    /// <exception cref="ArgumentException">It is larger than the whole texture.</exception>
    public PixelArea Reserve(int pictureWidth, int pictureHeight)
    {
        var (neededWidth, neededHeight) = (pictureWidth + Gap, pictureHeight + Gap);
        if (neededWidth > width || neededHeight > mostHeight)
            throw new ArgumentException($"A picture of {pictureWidth} × {pictureHeight} does not fit into the atlas.");
        while (true)
        {
            if (FindRow(neededWidth, neededHeight) is { } row)
            {
                var place = new PixelArea(row.Used, row.Bottom, pictureWidth, pictureHeight);
                row.Used += neededWidth;
                return place;
            }
            if (Texture.Height < mostHeight)
                Grow();
            else
                Clear();
        }
    }

    /// <summary>Puts a picture into the place that was reserved for it.</summary>
    /// <param name="pixels">Rows from the bottom up.</param>
    public void Write(PixelArea place, ReadOnlySpan<Color32> pixels)
    {
        for (var y = 0; y < place.Height; y++)
            pixels.Slice(y * place.Width, place.Width).CopyTo(Texture.Pixels.AsSpan((place.Y + y) * width + place.X));
        Texture.MarkChanged(place);
    }

    /// <summary>The part of the texture that a place covers, from 0 to 1.</summary>
    public Rect Locate(PixelArea place)
    {
        var size = new Vector2(Texture.Width, Texture.Height);
        return new Rect(new Vector2(place.X, place.Y) / size, new Vector2(place.X + place.Width, place.Y + place.Height) / size);
    }

    private Row? FindRow(int neededWidth, int neededHeight)
    {
        Row? best = null;
        foreach (var row in _rows)
        {
            // A row much higher than the picture is left to higher ones.
            if (row.Height >= neededHeight && row.Height <= neededHeight * 5 / 4 + 2 && row.Used + neededWidth <= width && row.Height < (best?.Height ?? int.MaxValue))
                best = row;
        }
        if (best is null && _usedHeight + neededHeight <= Texture.Height)
        {
            _rows.Add(best = new Row(_usedHeight, neededHeight));
            _usedHeight += neededHeight;
        }
        return best;
    }

    private void Grow()
    {
        var old = Texture;
        Texture = Make(width, Math.Min(old.Height * 2, mostHeight));
        old.Pixels.CopyTo(Texture.Pixels.AsSpan());
        Version++;
    }

    private void Clear()
    {
        _rows.Clear();
        _usedHeight = 0;
        Array.Clear(Texture.Pixels!);
        Texture.MarkChanged();
        Version++;
        Generation++;
    }

    private static Texture Make(int width, int height)
    {
        var pixels = new Color32[width * height];
        // The system hands memory over when it is first written to, and a new picture would ask for a page with each of its rows.
        Array.Clear(pixels);
        return new Texture(width, height) { Pixels = pixels };
    }

    private sealed class Row(int bottom, int height)
    {
        public int Bottom => bottom;
        public int Height => height;
        public int Used { get; set; }
    }
}
