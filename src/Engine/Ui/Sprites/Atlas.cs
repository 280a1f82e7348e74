using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Many pictures in one texture, so that a whole screen is drawn quickly.</summary>
public sealed class Atlas(int width = 2048, int startHeight = 1024, int mostHeight = 8192)
{
    /// <summary>Empty pixels around each picture, so that none shines into its neighbour.</summary>
    private const int Gap = 1;

    /// <summary>The atlas is divided into upright strips of this width in pixels. A picture can cover several of them.</summary>
    private const int Strip = 4;

    /// <summary>How high each strip is filled.</summary>
    private readonly int[] _tops = new int[(width + Strip - 1) / Strip];

    public PieceTexture Texture { get; private set; } = new(width, startHeight);

    /// <summary>A number that rises when shapes with these pictures have to be built anew.</summary>
    public int Version { get; private set; }

    /// <summary>A number that rises when all pictures were dropped.</summary>
    public int Generation { get; private set; }

    /// <summary>Finds room for a picture, if necessary by dropping all others.</summary>
    /// <exception cref="ArgumentException">The picture is larger than the texture can become.</exception>
    public PixelArea Reserve(int pictureWidth, int pictureHeight)
    {
        var (neededWidth, neededHeight) = (pictureWidth + 2 * Gap, pictureHeight + 2 * Gap);
        if (neededWidth > width || neededHeight > mostHeight)
            throw new ArgumentException($"A picture of {pictureWidth} × {pictureHeight} does not fit into the atlas.");
        while (true)
        {
            var (strip, bottom) = FindLowest(neededWidth);
            if (bottom + neededHeight <= Texture.Height)
            {
                StripsFrom(strip, neededWidth).Fill(bottom + neededHeight);
                return new PixelArea(strip * Strip + Gap, bottom + Gap, pictureWidth, pictureHeight);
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
        // The gap is cleared too, as another picture may have stood there.
        var area = new PixelArea(place.X - Gap, place.Y - Gap, place.Width + 2 * Gap, place.Height + 2 * Gap);
        var piece = new Color32[area.Width * area.Height];
        for (var y = 0; y * place.Width < pixels.Length; y++)
            pixels.Slice(y * place.Width, place.Width).CopyTo(piece.AsSpan((y + Gap) * area.Width + Gap));
        Texture.Write(area, piece);
    }

    /// <summary>The part of the texture that a place covers, from 0 to 1.</summary>
    public Rect Locate(PixelArea place)
    {
        var size = new Vector2(Texture.Width, Texture.Height);
        return new Rect(new Vector2(place.X, place.Y) / size, new Vector2(place.X + place.Width, place.Y + place.Height) / size);
    }

    /// <summary>Makes the texture higher if it is nearly full. That takes a while, so it is best done while something hides the game.</summary>
    /// <param name="most">The height beyond which the texture does not grow here, to save memory.</param>
    public void MakeRoom(int most)
    {
        if (_tops.Max() > Texture.Height * 3 / 4)
            Grow(Math.Min(Texture.Height * 2, most));
    }

    /// <summary>Makes the texture higher, which takes a while.</summary>
    public void Grow(int height)
    {
        height = Math.Min(height, mostHeight);
        if (height <= Texture.Height)
            return;
        Texture = Texture.Grow(height);
        Version++;
    }

    private (int Strip, int Bottom) FindLowest(int neededWidth)
    {
        var best = (Strip: 0, Bottom: int.MaxValue);
        for (var strip = 0; strip * Strip + neededWidth <= width; strip++)
        {
            var bottom = 0;
            foreach (var top in StripsFrom(strip, neededWidth))
                bottom = Math.Max(bottom, top);
            if (bottom < best.Bottom)
                best = (strip, bottom);
        }
        return best;
    }

    private Span<int> StripsFrom(int first, int neededWidth) => _tops.AsSpan(first, (neededWidth + Strip - 1) / Strip);

    private void Clear()
    {
        Array.Clear(_tops);
        Version++;
        Generation++;
    }
}
