using System.Globalization;

namespace Tidemark.Game;

/// <summary>Provides the translations of texts.</summary>
public interface ILocalizationProvider
{
    /// <summary>The language whose texts replace missing ones.</summary>
    CultureInfo? DefaultCulture { get; }

    CultureInfo CurrentCulture { get; }
    IEnumerable<CultureInfo> GetSupportedCultures();

    /// <summary>Changes the language. False if the provider does not have it; then nothing changes.</summary>
    bool TryChangeCurrentCulture(CultureInfo culture);

    bool HasLocalizedString(string key);

    /// <summary>The text of a key; null for an unknown key.</summary>
    LocalizedStringResult? GetLocalizedString(string key);
}
