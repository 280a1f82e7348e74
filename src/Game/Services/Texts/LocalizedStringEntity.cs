using System.Globalization;

namespace Tidemark.Game;

/// <summary>A text as it is shown.</summary>
/// <param name="Culture">The language that it is really in.</param>
/// <param name="LanguageSettings">What is special about that language.</param>
public readonly record struct LocalizedStringEntity(CultureInfo Culture, ILanguageSettings? LanguageSettings, string Value)
{
    public IFontOverride? GetFontOverride(Font font) => LanguageSettings?.GetFontOverride(font);
}
