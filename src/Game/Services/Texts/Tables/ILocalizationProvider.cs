using System.Globalization;

namespace Tidemark.Game;

/// <summary>Where translations come from.</summary>
public interface ILocalizationProvider
{
    /// <summary>Its texts stand in for missing ones.</summary>
    CultureInfo? DefaultCulture { get; }

    CultureInfo CurrentCulture { get; }
    IEnumerable<CultureInfo> GetSupportedCultures();

    /// <summary>True when it serves that language now; false changes nothing.</summary>
    bool TryChangeCurrentCulture(CultureInfo culture);

    bool HasLocalizedString(string key);

    /// <summary>None for an unknown key.</summary>
    LocalizedStringResult? GetLocalizedString(string key);
}
