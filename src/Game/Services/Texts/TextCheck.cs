using System.Text.RegularExpressions;

namespace Tidemark.Game;

/// <summary>Finds missing texts, and mistakes in the table of texts.</summary>
internal sealed partial class TextCheck : IContentCheck
{
    public const string TableName = "localization_table.csv";

    public IEnumerable<ContentError> FindMistakes(WrittenContent content)
    {
        // Tests with only a few files need no table.
        if (content.Library.ReadText(TableName) is not { } table)
            return [];
        TextTableRow[] rows = [.. TextTableReader.Read(new StringReader(table))];
        return [.. CheckTable(rows), .. CheckUses(content)];
    }

    private static IEnumerable<ContentError> CheckTable(TextTableRow[] rows)
    {
        if (rows.Length == 0)
            yield break;
        var languages = rows[0].Cells;
        var marks = Array.Find(rows, row => row.Cells[0] == ZephkitCsvLocalizationProvider.EnableLanguageKey).Cells ?? languages;
        var known = new HashSet<string>();
        foreach (var row in rows.Skip(1))
        {
            var key = row.Cells[0];
            if (!known.Add(key))
                yield return Mistake(row, $"'{key}' is there already.");
            if (row.Cells.Length > ZephkitCsvLocalizationProvider.CsvColumnsCount)
                yield return Mistake(row, $"'{key}' has more columns than there are languages. A text with a comma needs quotes.");
            for (var column = 1; column < languages.Length; column++)
            {
                var text = column < row.Cells.Length ? row.Cells[column] : "";
                var isOffered = column < marks.Length && marks[column].Length > 0;
                if (isOffered && text.Length == 0)
                    yield return Mistake(row, $"'{key}' has no text in column {column + 1}, {languages[column]}.");
                else if (text.Length > 0 && !FindPlaces(text).SetEquals(FindPlaces(row.Cells[1])))
                    yield return Mistake(row, $"'{key}' has other places such as {{0}} in {languages[column]} than in {languages[1]}.");
            }
        }
    }

    private static IEnumerable<ContentError> CheckUses(WrittenContent content)
    {
        var keys = content.Names(new TextNames());
        foreach (var (path, text) in content.Files)
        {
            foreach (var use in TextKey().Matches(text).Where(use => !keys.Contains(use.Value)))
                yield return ContentError.At(path, text, use.Index, $"There is no text '{use.Value}'.{Suggestion.For(use.Value, keys)}");
        }
    }

    private static ContentError Mistake(TextTableRow row, string message) => new(TableName, row.Line, 1, message);

    private static HashSet<string> FindPlaces(string text) => [.. Place().Matches(text).Select(place => place.Value)];

    [GeneratedRegex(@"(?<![\w/])[a-z][a-z0-9_]*_key(?!\w)")]
    private static partial Regex TextKey();

    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Place();
}
