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

    public PieceTexture Texture { get; private set; } = new(width, startHeight);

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
                Grow(Texture.Height * 2);
            else
                Clear();
        }
    }

    /// <summary>Puts a picture into the place that was reserved for it.</summary>
    /// <param name="pixels">Rows from the bottom up; what they don't cover becomes clear.</param>
    public void Write(PixelArea place, ReadOnlySpan<Color32> pixels)
    {
        // Something else may have stood in the gap before.
        var area = new PixelArea(place.X, place.Y, place.Width + Gap, place.Height + Gap);
        var piece = new Color32[area.Width * area.Height];
        for (var y = 0; y * place.Width < pixels.Length; y++)
            pixels.Slice(y * place.Width, place.Width).CopyTo(piece.AsSpan(y * area.Width));
        Texture.Write(area, piece);
    }

    /// <summary>The part of the texture that a place covers, from 0 to 1.</summary>
    public Rect Locate(PixelArea place)
    {
        var size = new Vector2(Texture.Width, Texture.Height);
        return new Rect(new Vector2(place.X, place.Y) / size, new Vector2(place.X + place.Width, place.Y + place.Height) / size);
    }

    /// <summary>Makes the texture higher if it is going to be full soon. That takes a while, so it is best done when nobody looks.</summary>
    /// <param name="most">Up to which height that is worth its memory.</param>
    public void MakeRoom(int most)
    {
        if (_usedHeight > Texture.Height * 3 / 4)
            Grow(Math.Min(Texture.Height * 2, most));
    }

    /// <summary>Makes the texture higher, which takes a while, before it is full.</summary>
    public void Grow(int height)
    {
        height = Math.Min(height, mostHeight);
        if (height <= Texture.Height)
            return;
        Texture = Texture.Grow(height);
        Version++;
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

    private void Clear()
    {
        _rows.Clear();
        _usedHeight = 0;
        Version++;
        Generation++;
    }

    private sealed class Row(int bottom, int height)
    {
        public int Bottom => bottom;
        public int Height => height;
        public int Used { get; set; }
    }
}
