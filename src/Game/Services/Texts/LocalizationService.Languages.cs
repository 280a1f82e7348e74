using System.Globalization;

namespace Tidemark.Game;

public sealed partial class LocalizationService
{
    private CultureInfo? _currentCulture;

    /// <summary>The language in which a text without translation is shown.</summary>
    public CultureInfo? DefaultCulture { get; private set; }

    public ILanguageSettings? DefaultLanguageSettings { get; private set; }
    public ILanguageSettings? CurrentLanguageSettings { get; private set; }
    public string? DefaultCultureName => DefaultCulture?.Name;
    public string CurrentCultureName => CurrentCulture.Name;

    /// <summary>The player's language, also for numbers and dates.</summary>
    public CultureInfo CurrentCulture
    {
        get
        {
            if (_currentCulture is null)
                return _currentCulture = CultureInfo.CurrentCulture;
            UseForThread(_currentCulture);
            return _currentCulture;
        }
        private set
        {
            _currentCulture = value;
            UseForThread(value);
            // A language that is set in an async method holds only there, so the next tick sets it once more.
            World.Current.Tasks.Post(() => UseForThread(CurrentCulture));
        }
    }

    public IEnumerable<CultureInfo> GetSupportedCultures()
    {
        ThrowUnlessReady();
        return IsEnabled ? _provider.GetSupportedCultures() : [];
    }

    /// <summary>False when the game has no texts in that language.</summary>
    /// <exception cref="CultureNotFoundException">There is no such language.</exception>
    public bool SetCurrentCulture(string cultureName) => SetCurrentCulture(CultureInfo.GetCultureInfo(cultureName));

    /// <inheritdoc cref="SetCurrentCulture(string)"/>
    public bool SetCurrentCulture(CultureInfo culture)
    {
        ThrowUnlessReady();
        if (culture.Equals(CurrentCulture))
            return true;
        if (!_provider.TryChangeCurrentCulture(culture))
            return false;
        CurrentCulture = culture;
        CurrentLanguageSettings = GetLanguageSettings(culture);
        ChangedCurrentCulture?.Invoke();
        return true;
    }

    public ILanguageSettings? GetLanguageSettings(CultureInfo culture)
    {
        ThrowUnlessReady();
        return IsEnabled ? FindSettings(culture) : null;
    }

    /// <param name="cultureName">Such as "ar-SA" or "ar".</param>
    public ILanguageSettings? GetLanguageSettings(string cultureName)
    {
        ThrowUnlessReady();
        return IsEnabled ? _config?.LanguageSettings.Find(cultureName) ?? _config?.LanguageSettings.Find(cultureName.Split('-')[0]) : null;
    }

    private LanguageSettings? FindSettings(CultureInfo culture) => _config?.LanguageSettings.Find(culture);

    private static void UseForThread(CultureInfo culture)
    {
        if (!culture.Equals(CultureInfo.CurrentCulture))
            CultureInfo.CurrentCulture = culture;
        // Fonts depend on this language: Chinese and Japanese share characters, but draw them differently.
        if (!culture.Equals(CultureInfo.CurrentUICulture))
            CultureInfo.CurrentUICulture = culture;
    }
}
