using System.Globalization;

namespace Tidemark.Game;

/// <summary>What the game wants of its texts.</summary>
public interface ILocalizationServiceConfig
{
    /// <summary>None for the language of the device.</summary>
    CultureInfo? CurrentCulture { get; set; }

    LanguageSettingsCollection LanguageSettings { get; set; }

    /// <summary>None for the provider that a module has registered.</summary>
    ILocalizationProvider? LocalizationProvider { get; set; }

    /// <summary>Whether a text of another language may stand in for a missing translation.</summary>
    bool AllowCultureFallback { get; set; }

    /// <summary>Whether an unknown key is shown as it is; otherwise it is an error.</summary>
    bool AllowKeyReturn { get; set; }
}
