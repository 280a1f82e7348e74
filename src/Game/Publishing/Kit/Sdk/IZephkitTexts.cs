namespace Tidemark.Game;

/// <summary>Texts that the publisher keeps, and the language in which he speaks to the player.</summary>
public interface IZephkitTexts
{
    ZephkitLanguage Language { get; set; }

    /// <summary>All translations of a key; none for an unknown one.</summary>
    IReadOnlyDictionary<ZephkitLanguage, string>? GetRow(string key);

    /// <param name="key">The name of the text.</param>
    /// <param name="isDefault">Whether it is that of the default language, because a translation is missing.</param>
    /// <returns>None for an unknown key.</returns>
    string? GetText(string key, out bool isDefault);
}
