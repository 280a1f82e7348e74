using System.Globalization;

namespace Tidemark.Game;

/// <summary>Texts that the publisher keeps. The game uses a table of its own instead.</summary>
public sealed class ZephkitLocalizationProvider : ILocalizationProvider
{
    /// <summary>The first language is the default.</summary>
    private static readonly (ZephkitLanguage Language, CultureInfo Culture)[] Languages =
    [
        (ZephkitLanguage.English, CultureInfo.GetCultureInfo("en-US")),
        (ZephkitLanguage.Russian, CultureInfo.GetCultureInfo("ru-RU")),
        (ZephkitLanguage.German, CultureInfo.GetCultureInfo("de-DE")),
        (ZephkitLanguage.French, CultureInfo.GetCultureInfo("fr-FR")),
        (ZephkitLanguage.Spanish, CultureInfo.GetCultureInfo("es-ES")),
        (ZephkitLanguage.Italian, CultureInfo.GetCultureInfo("it-IT")),
        (ZephkitLanguage.Portuguese, CultureInfo.GetCultureInfo("pt-PT")),
        (ZephkitLanguage.Japanese, CultureInfo.GetCultureInfo("ja-JP")),
        (ZephkitLanguage.Chinese, CultureInfo.GetCultureInfo("zh-CN")),
        (ZephkitLanguage.Korean, CultureInfo.GetCultureInfo("ko-KR")),
        (ZephkitLanguage.Hindi, CultureInfo.GetCultureInfo("hi")),
        (ZephkitLanguage.Arabic, CultureInfo.GetCultureInfo("ar")),
    ];

    private readonly List<CultureInfo> _availableCultures = [];

    public CultureInfo DefaultCulture { get; } = Languages[0].Culture;
    public CultureInfo CurrentCulture { get; private set; } = Languages[0].Culture;

    private static IZephkitTexts Kit => Zephkit.Current.Texts;

    /// <summary>Finds out which languages the publisher offers, and chooses one.</summary>
    public void Initialize()
    {
        _availableCultures.Clear();
        _availableCultures.Add(DefaultCulture);
        if (Kit.GetRow(ZephkitCsvLocalizationProvider.EnableLanguageKey) is { } marks)
            _availableCultures.AddRange(Languages.Skip(1).Where(known => marks.GetValueOrDefault(known.Language) == "+").Select(known => known.Culture));

        var wanted = FindCulture(Kit.Language);
        CurrentCulture = wanted is not null && _availableCultures.Contains(wanted) ? wanted : DefaultCulture;
        Speak(FindLanguage(CurrentCulture) ?? ZephkitLanguage.English);
    }

    public IEnumerable<CultureInfo> GetSupportedCultures() => _availableCultures;

    public bool TryChangeCurrentCulture(CultureInfo culture)
    {
        if (culture.Equals(CurrentCulture))
            return true;
        if (!_availableCultures.Contains(culture) || FindLanguage(culture) is not { } language)
            return false;
        Speak(language);
        CurrentCulture = culture;
        return true;
    }

    public bool HasLocalizedString(string key) => Kit.GetText(key, out _) is not null;

    public LocalizedStringResult? GetLocalizedString(string key) =>
        Kit.GetText(key, out var isDefault) is { } text ? new LocalizedStringResult(text, isDefault ? DefaultCulture : CurrentCulture) : null;

    private static void Speak(ZephkitLanguage language)
    {
        if (Kit.Language != language)
            Kit.Language = language;
    }

    private static CultureInfo? FindCulture(ZephkitLanguage language)
    {
        // The game has only one Chinese translation.
        if (language is ZephkitLanguage.ChineseSimplified or ZephkitLanguage.ChineseTraditional)
            language = ZephkitLanguage.Chinese;
        foreach (var known in Languages)
        {
            if (known.Language == language)
                return known.Culture;
        }
        Log.Error($"Language '{language}' not implemented in localization provider.");
        return null;
    }

    private static ZephkitLanguage? FindLanguage(CultureInfo culture)
    {
        foreach (var known in Languages)
        {
            if (known.Culture.TwoLetterISOLanguageName == culture.TwoLetterISOLanguageName)
                return known.Language;
        }
        Log.Warning($"Language '{culture.Name}' not supported or not implemented in localization provider.");
        return null;
    }
}
