namespace Tidemark.Game;

/// <inheritdoc cref="ILanguageSettings"/>
public sealed class LanguageSettings : ILanguageSettings
{
    [field: Authored] public string Language { get; set; } = "";
    [field: Authored] public List<FontOverride> FontOverrides { get; private set; } = [];

    IReadOnlyList<IFontOverride> ILanguageSettings.FontOverrides => FontOverrides;

    public IFontOverride? GetFontOverride(Font font) => FontOverrides.Find(change => change.SourceFont == font);
}
