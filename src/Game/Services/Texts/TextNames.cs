namespace Tidemark.Game;

/// <summary>The keys of all texts.</summary>
internal sealed class TextNames : INames
{
    public string Thing => "text";

    public IEnumerable<string> Find(WrittenContent content) =>
        content.Library.ReadText(TextCheck.TableName) is { } table ? TextTableReader.Read(new StringReader(table)).Select(row => row.Cells[0]) : [];

    /// <summary>Finds the things whose texts are missing in the table.</summary>
    public static IEnumerable<ContentError> FindMissing(WrittenContent content, IEnumerable<(WrittenValue Thing, string Key)> needed)
    {
        var keys = content.Names(new TextNames());
        return needed.Where(one => keys.Count > 0 && !keys.Contains(one.Key)).Select(one => one.Thing.Mistake($"'{one.Thing.Text}' needs the text '{one.Key}'."));
    }
}
