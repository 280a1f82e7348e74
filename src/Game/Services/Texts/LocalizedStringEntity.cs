using System.Globalization;

namespace Tidemark.Game;

/// <summary>A text with its language.</summary>
/// <param name="Culture">The language of the text, which may not be the player's.</param>
/// <param name="LanguageSettings">The fonts that labels use in that language.</param>
public readonly record struct LocalizedStringEntity(CultureInfo Culture, ILanguageSettings? LanguageSettings, string Value)
{
    public IFontOverride? GetFontOverride(Font font) => LanguageSettings?.GetFontOverride(font);
}
