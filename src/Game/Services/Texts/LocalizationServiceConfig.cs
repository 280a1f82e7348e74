using System.Globalization;

namespace Tidemark.Game;

/// <inheritdoc/>
public sealed class LocalizationServiceConfig : ILocalizationServiceConfig
{
    private NamedCulture _culture;

    public CultureInfo? CurrentCulture { get => _culture.Value; set => _culture.Value = value; }
    public string? CurrentCultureName { get => _culture.Name; set => _culture.Name = value; }
    public LanguageSettingsCollection LanguageSettings { get => field ??= []; set; }
    public ILocalizationProvider? LocalizationProvider { get; set; }
    public bool AllowCultureFallback { get; set; } = true;
    public bool AllowKeyReturn { get; set; } = true;
}
