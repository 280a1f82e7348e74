namespace Tidemark.Game;

/// <summary>How the labels of one language differ from the others.</summary>
public interface ILanguageSettings
{
    /// <summary>A whole name such as "ar-SA", or a language alone such as "ar".</summary>
    string Language { get; }

    IReadOnlyList<IFontOverride> FontOverrides { get; }

    /// <summary>The first one for that font, or none.</summary>
    IFontOverride? GetFontOverride(Font font);
}
