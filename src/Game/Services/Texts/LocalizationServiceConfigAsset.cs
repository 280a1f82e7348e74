using System.Globalization;

namespace Tidemark.Game;

/// <summary>The settings for the texts, from a settings file.</summary>
public sealed class LocalizationServiceConfigAsset : SettingsAsset, ILocalizationServiceConfig
{
    [Authored] private bool _allowCultureFallback = true;
    [Authored] private bool _allowKeyReturn = true;
    [Authored] private List<LanguageSettings> _languageSettings = [];
    [Authored] private string _currentCultureName = "";

    private NamedCulture? _culture;

    public CultureInfo? CurrentCulture { get => Culture.Value; set => _culture = new NamedCulture { Value = value }; }
    public string? CurrentCultureName { get => Culture.Name; set => _culture = new NamedCulture { Name = value }; }
    public LanguageSettingsCollection LanguageSettings { get => field ??= new LanguageSettingsCollection(_languageSettings); set; }
    public ILocalizationProvider? LocalizationProvider { get; set; }
    public bool AllowCultureFallback { get => _allowCultureFallback; set => _allowCultureFallback = value; }
    public bool AllowKeyReturn { get => _allowKeyReturn; set => _allowKeyReturn = value; }

    private NamedCulture Culture => _culture ??= new NamedCulture { Name = _currentCultureName };
}
