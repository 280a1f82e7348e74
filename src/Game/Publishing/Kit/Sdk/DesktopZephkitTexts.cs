namespace Tidemark.Game;

/// <summary>On a desktop computer the publisher sends no texts. The game uses those that came with it.</summary>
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
