using System.Globalization;

namespace Tidemark.Game;

/// <summary>The provider of a game without translations.</summary>
public sealed class LocalizationProviderStub : ILocalizationProvider
{
    public CultureInfo DefaultCulture { get; } = CultureInfo.CurrentCulture;
    public CultureInfo CurrentCulture => DefaultCulture;

    public IEnumerable<CultureInfo> GetSupportedCultures() => [DefaultCulture];
    public bool TryChangeCurrentCulture(CultureInfo culture) => false;
    public bool HasLocalizedString(string key) => false;
    public LocalizedStringResult? GetLocalizedString(string key) => null;
}
