using Tidemark.Desktop.Text;

namespace Tidemark.Desktop.Sprites;

/// <summary>The letters, signs and icons of the interface, all in one texture.</summary>
internal sealed class UiArt : IDisposable
{
    private readonly SkiaGlyphs _glyphs;
    private readonly SpriteBook _sprites;
    private readonly IconStore _icons;

    public UiArt(IGraphicsDevice device, BakeCache cache, Atlas atlas)
    {
        _glyphs = new SkiaGlyphs(new FontShelf(), atlas);
        _icons = new IconStore(device, cache);
        _sprites = new SpriteBook(atlas, _icons);
    }

    public IGlyphSource Glyphs => _glyphs;
    public ISpriteSource Sprites => _sprites;

    /// <summary>The icon of a model, <see cref="IconStore.Side"/> pixels from side to side.</summary>
    public Task<Color32[]> DrawIcon(ModelRecipe model) => _icons.Find(model);

    /// <summary>Goes on with icons that are still being made; called between two pictures.</summary>
    public void Work() => _sprites.Work();

    /// <summary>Waits for all icons, for a picture that must be complete.</summary>
    public void Finish() => _sprites.Finish();

    public void Dispose() => _glyphs.Dispose();
}
