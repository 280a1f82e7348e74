using System.Collections;
using System.Globalization;

namespace Tidemark.Game;

/// <summary>The fonts that labels use in each language.</summary>
public sealed class LanguageSettingsCollection : IEnumerable<LanguageSettings>
{
    private readonly Dictionary<string, LanguageSettings> _settings = new(StringComparer.OrdinalIgnoreCase);

    public LanguageSettingsCollection() { }

    public LanguageSettingsCollection(IEnumerable<LanguageSettings> settings)
    {
        foreach (var language in settings)
            _settings.Add(language.Language, language);
    }

    public int Count => _settings.Count;

    /// <exception cref="ArgumentException">The language is not named, or already has settings.</exception>
    public void Add(LanguageSettings settings)
    {
        if (string.IsNullOrWhiteSpace(settings.Language))
            throw new ArgumentException("LanguageSettings has invalid value of property Language.", nameof(settings));
        _settings.Add(settings.Language, settings);
    }

    public bool Remove(LanguageSettings settings) => _settings.Remove(settings.Language);
    public void Clear() => _settings.Clear();
    public LanguageSettings? Find(string language) => _settings.GetValueOrDefault(language);

    /// <summary>The settings for a language with its country ("ar-SA"), else for the language alone ("ar").</summary>
    public LanguageSettings? Find(CultureInfo culture) => Find(culture.Name) ?? Find(culture.TwoLetterISOLanguageName);

    public IEnumerator<LanguageSettings> GetEnumerator() => _settings.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
