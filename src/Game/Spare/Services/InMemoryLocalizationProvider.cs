using System.Globalization;

namespace Tidemark.Game;

/// <summary>Provides texts that code has added.</summary>
public sealed class InMemoryLocalizationProvider : ILocalizationProvider
{
    private readonly Dictionary<CultureInfo, IDictionary<string, string>> _texts = [];
    private CultureInfo? _default;
    private CultureInfo? _current;

    /// <summary>The language for texts that the current language lacks.</summary>
    /// <exception cref="KeyNotFoundException">There are no texts in that language.</exception>
    public CultureInfo? DefaultCulture
    {
        get => _default;
        set => _default = value is not null && _texts.ContainsKey(value) ? value : throw new KeyNotFoundException($"Culture '{value?.Name}' not found.");
    }

    public CultureInfo CurrentCulture => _current ?? _default ?? CultureInfo.CurrentCulture;

    public void AddCulture(string name, bool isDefault = false) => AddCulture(CultureInfo.GetCultureInfo(name), isDefault);

    /// <exception cref="ArgumentException">The language has already been added.</exception>
    public void AddCulture(CultureInfo culture, bool isDefault = false)
    {
        _texts.Add(culture, new Dictionary<string, string>());
        if (isDefault || _texts.Count == 1)
            _default = culture;
    }

    public IDictionary<string, string> GetLocalizedStrings(string name) => GetLocalizedStrings(CultureInfo.GetCultureInfo(name));

    /// <summary>The texts of a language by their keys, to read and to change.</summary>
    public IDictionary<string, string> GetLocalizedStrings(CultureInfo culture)
    {
        if (!_texts.TryGetValue(culture, out var texts))
            _texts.Add(culture, texts = new Dictionary<string, string>());
        return texts;
    }

    public void SetLocalizedStrings(string name, IDictionary<string, string> texts) => SetLocalizedStrings(CultureInfo.GetCultureInfo(name), texts);

    public void SetLocalizedStrings(CultureInfo culture, IDictionary<string, string> texts)
    {
        if (_texts.Count == 0)
            _default = culture;
        _texts[culture] = texts;
    }

    public IEnumerable<CultureInfo> GetSupportedCultures() => _texts.Keys;

    public bool TryChangeCurrentCulture(CultureInfo culture)
    {
        if (!_texts.ContainsKey(culture))
            return false;
        _current = culture;
        return true;
    }

    public bool HasLocalizedString(string key) => Find(CurrentCulture, key) is not null;

    public LocalizedStringResult? GetLocalizedString(string key) => Find(CurrentCulture, key) ?? (_default is null ? null : Find(_default, key));

    private LocalizedStringResult? Find(CultureInfo culture, string key) =>
        _texts.TryGetValue(culture, out var texts) && texts.TryGetValue(key, out var text) ? new LocalizedStringResult(text, culture) : null;
}
