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

    /// <summary>The icon of a model, <see cref="IconStore.Side"/> pixels wide and high.</summary>
    public Task<Color32[]> DrawIcon(ModelRecipe model) => _icons.Find(model);

    /// <summary>Goes on making icons. This is called each time before the screen is drawn.</summary>
    public void Work() => _sprites.Work();

    /// <summary>Waits until all icons are made, so that none is missing in a screenshot.</summary>
    public void Finish() => _sprites.Finish();

    public void Dispose() => _glyphs.Dispose();
}
