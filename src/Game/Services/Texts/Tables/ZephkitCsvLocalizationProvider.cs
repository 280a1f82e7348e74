using System.Globalization;

namespace Tidemark.Game;

/// <summary>The table of all texts: a row for each key, a column for each language.</summary>
public sealed class ZephkitCsvLocalizationProvider : ILocalizationProvider
{
    public const int CsvColumnsCount = 13;

    /// <summary>The row that says with "+" which languages the game offers.</summary>
    public const string EnableLanguageKey = "_enable_lang";

    /// <summary>The languages in the order of their columns.</summary>
    private static readonly CultureInfo[] Columns =
    [
        .. new[] { "en-US", "ru-RU", "de-DE", "fr-FR", "es-ES", "it-IT", "pt-PT", "ja-JP", "zh-CN", "ko-KR", "hi", "ar" }.Select(CultureInfo.GetCultureInfo),
    ];

    private readonly Dictionary<string, string?[]> _texts = new(StringComparer.Ordinal);
    private readonly CultureInfo[] _supported;
    private int _column;

    private ZephkitCsvLocalizationProvider(TextReader reader)
    {
        foreach (var row in TextTableReader.Read(reader).Skip(1))
        {
            // Spreadsheets often leave empty rows behind.
            if (row.Cells[0].Length == 0)
                continue;
            var texts = new string?[Columns.Length];
            Array.Copy(row.Cells, 1, texts, 0, Math.Min(row.Cells.Length, CsvColumnsCount) - 1);
            if (!_texts.TryAdd(row.Cells[0], texts))
                throw new ArgumentException($"The key '{row.Cells[0]}' in line {row.Line} is there already.", nameof(reader));
        }
        _supported = _texts.TryGetValue(EnableLanguageKey, out var marks) ? [.. Columns.Where((_, column) => marks[column] == "+")] : Columns;
    }

    public CultureInfo DefaultCulture => Columns[0];
    public CultureInfo CurrentCulture => Columns[_column];

    /// <exception cref="ArgumentException">A key is there twice.</exception>
    /// <exception cref="InvalidDataException">A row is much too long, because a quote is missing.</exception>
    public static ZephkitCsvLocalizationProvider CreateFromFile(TextReader reader)
    {
        using (reader)
            return new ZephkitCsvLocalizationProvider(reader);
    }

    public IEnumerable<CultureInfo> GetSupportedCultures() => _supported;

    /// <summary>Finds the language for a code, whatever the country. Null when the game does not have the language.</summary>
    /// <param name="language">A code such as "zh" or "en-GB".</param>
    public CultureInfo? FindCulture(string? language) =>
        Array.Find(_supported, known => known.TwoLetterISOLanguageName.Equals(language?.Split('-')[0], StringComparison.OrdinalIgnoreCase));

    public bool TryChangeCurrentCulture(CultureInfo culture)
    {
        if (culture.Equals(CurrentCulture))
            return true;
        if (!_supported.Contains(culture))
            return false;
        _column = Array.IndexOf(Columns, culture);
        return true;
    }

    public bool HasLocalizedString(string key) => _texts.ContainsKey(key);

    public LocalizedStringResult? GetLocalizedString(string key)
    {
        if (!_texts.TryGetValue(key, out var texts))
            return null;
        return texts[_column] is { Length: > 0 } text ? new LocalizedStringResult(text, CurrentCulture) : new LocalizedStringResult(texts[0] ?? "", DefaultCulture);
    }
}
