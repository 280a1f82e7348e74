using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class AtlasRendererTests
{
    [Fact]
    public void AWordKeepsAllItsLettersWhenTheAtlasGrowsMeanwhile()
    {
        var glyphs = new CrampedGlyphs();
        using var world = new World(platform: new Platform { Glyphs = glyphs }) { ThrowsErrors = true };
        world.CreateObject("Eye").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);
        world.CreateObject("Sign").AddComponent<WorldText>(text => text.Value = "GROUND");
        world.Tick();

        var sheet = Assert.Single(world.Graphics.Pictures[0].Sheets);
        Assert.True(glyphs.Atlas!.Version > 0);
        Assert.Same(glyphs.Atlas.Texture, sheet.Texture);
        var places = sheet.Mesh.Vertices.Chunk(4).Select(corners => Rect.FromSize(corners[0].Texture, corners[2].Texture - corners[0].Texture));
        Assert.Equal("GROUND".Select(letter => glyphs.Atlas.Locate(glyphs.Areas[letter])), places);
    }

    /// <summary>A source of letters whose atlas has room for a single one at first.</summary>
    private sealed class CrampedGlyphs : IGlyphSource
    {
        private const int Size = 8;

        public Atlas Atlas { get; } = new(Size + 2, Size + 2, 1024);
        public Dictionary<char, PixelArea> Areas { get; } = [];
        Atlas? IGlyphSource.Atlas => Atlas;

        public float GetCapitalHeight(Font font) => 0.7f;

        public void Shape(ReadOnlySpan<char> text, Font font, List<Glyph> glyphs)
        {
            var start = glyphs.Count;
            new FixedGlyphs().Shape(text, font, glyphs);
            for (var i = 0; i < text.Length; i++)
                glyphs[start + i] = glyphs[start + i] with { Id = text[i] };
        }

        public GlyphPicture Find(Glyph glyph, float pixels, float outline = 0)
        {
            var letter = (char)glyph.Id;
            if (!Areas.ContainsKey(letter))
                Areas[letter] = Atlas.Reserve(Size, Size);
            return new GlyphPicture(new Rect(Vector2.Zero, Vector2.One), Atlas.Locate(Areas[letter]), false);
        }
    }
}
