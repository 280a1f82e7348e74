namespace Tidemark.Game;

/// <summary>The fonts that labels use in one language.</summary>
public interface ILanguageSettings
{
    /// <summary>The name of the language, such as "ar-SA" or "ar".</summary>
    string Language { get; }

    IReadOnlyList<IFontOverride> FontOverrides { get; }

    /// <summary>The replacement for a font in this language; null for none.</summary>
    IFontOverride? GetFontOverride(Font font);
}
