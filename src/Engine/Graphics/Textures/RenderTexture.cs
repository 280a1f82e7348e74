namespace Tidemark.Engine;

/// <summary>A texture that is drawn into. Its pixels are kept only on the graphics device.</summary>
/// <param name="samples">Samples for each pixel: 0, 2, 4 or 8. More make smoother edges.</param>
public sealed class RenderTexture(int width, int height, int samples = 0) : Texture(width, height)
{
    public int Samples { get; } = samples;

    /// <summary>A texture that nobody uses at present. It may still show an old picture. Give it back with <see cref="Release"/>.</summary>
    public static RenderTexture Rent(int width, int height, int samples = 0)
    {
        var spare = World.Current.State<Shelf>().Spare;
        foreach (var texture in spare)
        {
            if ((texture.Width, texture.Height, texture.Samples) != (width, height, samples))
                continue;
            spare.Remove(texture);
            return texture;
        }
        return new RenderTexture(width, height, samples);
    }

    public void Release()
    {
        var spare = World.Current.State<Shelf>().Spare;
        if (spare.Contains(this))
            return;
        if (spare.Count == Shelf.Most)
            spare.RemoveAt(0);
        spare.Add(this);
    }

    private sealed class Shelf
    {
        public const int Most = 8;

        public List<RenderTexture> Spare { get; } = [];
    }
}
