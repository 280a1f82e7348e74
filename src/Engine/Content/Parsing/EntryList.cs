namespace Tidemark.Engine;

/// <summary>Collects the entries of one block and refuses a key that is there already.</summary>
internal sealed class EntryList(Action<ContentPlace, string> report)
{
    /// <summary>With fewer entries a search through the list is faster than a map.</summary>
    private const int Few = 12;
    private Dictionary<string, int>? _lines;

    public List<ContentEntry> All { get; } = [];

    public void Add(ContentEntry entry)
    {
        if (LineOf(entry.Key) is var line and > 0)
        {
            report(entry.Place, $"'{entry.Key}' is already written in line {line}.");
            return;
        }
        All.Add(entry);
        if (All.Count == Few)
            _lines = All.ToDictionary(known => known.Key, known => known.Place.Line);
        else
            _lines?.Add(entry.Key, entry.Place.Line);
    }

    private int LineOf(string key)
    {
        if (_lines is not null)
            return _lines.GetValueOrDefault(key);
        foreach (var known in All)
        {
            if (known.Key == key)
                return known.Place.Line;
        }
        return 0;
    }
}
