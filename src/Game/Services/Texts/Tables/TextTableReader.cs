using System.Text;
using CsvHelper;

namespace Tidemark.Game;

/// <summary>Reads the rows of a table whose cells are separated by commas.</summary>
internal static class TextTableReader
{
    /// <summary>How many characters a row may have. A longer row lacks a closing quote, so that the rest of the table was read as part of it.</summary>
    private const int LongestRow = 32_768;

    private static readonly CsvReaderOptions Options = new()
    {
        Separator = ',',
        HasHeader = false,
        TrimWhitespace = true,
        TrackLineNumbers = true,
        // A stray quote is logged, but must not take all texts away.
        OnMalformedRecord = row => Log.Error($"The table of texts has a stray quote in line {row.LineNumber}: {row.RawRecord}"),
    };

    public static IEnumerable<TextTableRow> Read(TextReader reader)
    {
        using var table = CsvReader.Create(reader, Options, leaveOpen: true);
        while (table.Read())
        {
            if (Encoding.UTF8.GetCharCount(table.RawRecord) > LongestRow)
                throw new InvalidDataException($"The row in line {table.LineNumber} of the table of texts is too long. Is a quote missing?");
            var cells = new string[table.FieldCount];
            for (var i = 0; i < cells.Length; i++)
                cells[i] = table.GetString(i);
            yield return new TextTableRow((int)table.LineNumber, cells);
        }
    }
}
