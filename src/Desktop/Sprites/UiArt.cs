using Tidemark.Desktop.Text;

namespace Tidemark.Desktop.Sprites;

/// <summary>The letters, signs and icons of the interface, all in one texture.</summary>
internal sealed class UiArt : IDisposable
{
    private readonly SkiaGlyphs _glyphs;
    private readonly SpriteBook _sprites;

    public UiArt(IGraphicsDevice device, BakeCache cache)
    {
        var atlas = new Atlas();
        _glyphs = new SkiaGlyphs(new FontShelf(), atlas);
        _sprites = new SpriteBook(atlas, new IconStore(device, cache));
    }

    public IGlyphSource Glyphs => _glyphs;
    public ISpriteSource Sprites => _sprites;

    /// <summary>Goes on with icons that are still being made; called between two pictures.</summary>
    public void Work() => _sprites.Work();

    /// <summary>Waits for all icons, for a picture that must be complete.</summary>
    public void Finish() => _sprites.Finish();

    public void Dispose() => _glyphs.Dispose();
}
