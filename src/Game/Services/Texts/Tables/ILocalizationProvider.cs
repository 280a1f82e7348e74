using System.Globalization;

namespace Tidemark.Game;

/// <summary>Provides the translations of texts.</summary>
public interface ILocalizationProvider
{
    /// <summary>The language whose texts replace missing ones.</summary>
    CultureInfo? DefaultCulture { get; }

    CultureInfo CurrentCulture { get; }
    IEnumerable<CultureInfo> GetSupportedCultures();

    /// <summary>False if the provider does not have the language.</summary>
    bool TryChangeCurrentCulture(CultureInfo culture);

    bool HasLocalizedString(string key);

    /// <summary>The text of a key; null for an unknown key.</summary>
    LocalizedStringResult? GetLocalizedString(string key);
}
