namespace Tidemark.Game;

/// <summary>Texts that the publisher keeps, and the player's language.</summary>
public interface IZephkitTexts
{
    ZephkitLanguage Language { get; set; }

    /// <summary>All translations of a key; null for an unknown key.</summary>
    IReadOnlyDictionary<ZephkitLanguage, string>? GetRow(string key);

    /// <param name="key">The name of the text.</param>
    /// <param name="isDefault">Whether the text is in the default language, because a translation is missing.</param>
    /// <returns>Null for an unknown key.</returns>
    string? GetText(string key, out bool isDefault);
}
