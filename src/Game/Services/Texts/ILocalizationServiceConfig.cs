using System.Globalization;

namespace Tidemark.Game;

/// <summary>The settings for the texts of the game.</summary>
public interface ILocalizationServiceConfig
{
    /// <summary>The player's language; null for that of the device.</summary>
    CultureInfo? CurrentCulture { get; set; }

    LanguageSettingsCollection LanguageSettings { get; set; }

    /// <summary>The provider of the texts; null for the one that a module has registered.</summary>
    ILocalizationProvider? LocalizationProvider { get; set; }

    /// <summary>Whether a missing translation is replaced by the text in another language.</summary>
    bool AllowCultureFallback { get; set; }

    /// <summary>Whether an unknown key is shown as it is; otherwise it is an error.</summary>
    bool AllowKeyReturn { get; set; }
}
