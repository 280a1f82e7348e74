namespace Tidemark.Game;

/// <summary>Has no texts, as all of them came with the game.</summary>
public sealed class DesktopZephkitTexts : IZephkitTexts
{
    public ZephkitLanguage Language { get; set; }

    public IReadOnlyDictionary<ZephkitLanguage, string>? GetRow(string key) => null;

    public string? GetText(string key, out bool isDefault)
    {
        isDefault = false;
        return null;
    }
}
