namespace Tidemark.Game;

/// <summary>Knows which characters are read from right to left.</summary>
public sealed class UnicodeTable
{
    private const string FileName = "UnicodeTable";
    private const int Version = 1;

    private Dictionary<int, UnicodeTableRecord>? _records;

    public IReadOnlyDictionary<int, UnicodeTableRecord> Records
    {
        get
        {
            Load();
            return _records!;
        }
    }

    public BidirectionalCategory GetBidirectionalCategory(int code) => Records.TryGetValue(code, out var record) ? record.BidirectionalCategory : BidirectionalCategory.Undefined;

    public bool IsRtlChar(int code) => GetBidirectionalCategory(code) is BidirectionalCategory.RightToLeft or BidirectionalCategory.RightToLeftArabic;

    /// <exception cref="FormatException">The file is of another version.</exception>
    /// <exception cref="ArgumentException">A character is there twice.</exception>
    public void Load()
    {
        if (_records is not null)
            return;
        var content = World.Current.Content;
        if (content.ReadBytes(FileName) is { } bytes)
            _records = Read(bytes);
        else if (content.ReadText(FileName + ".txt") is { } list)
            _records = ReadList(list);
        else
            throw new FileNotFoundException("Texts cannot be turned round without the table of characters.", FileName);
    }

    private static Dictionary<int, UnicodeTableRecord> Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var version = reader.ReadInt32();
        if (version != Version)
            throw new FormatException($"Not supported version on file ({version}).");
        var count = reader.ReadInt32();
        var records = new Dictionary<int, UnicodeTableRecord>();
        for (var i = 0; i < count; i++)
        {
            var record = UnicodeTableRecord.Read(reader);
            records.Add(record.Code, record);
        }
        return records;
    }

    /// <summary>A range of characters has two lines in the list, whose names end with "First" and "Last".</summary>
    private static Dictionary<int, UnicodeTableRecord> ReadList(string list)
    {
        var records = new Dictionary<int, UnicodeTableRecord>();
        var first = 0;
        foreach (var line in list.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var last = UnicodeTableRecord.Parse(line);
            if (line.Contains(", First>", StringComparison.Ordinal))
            {
                first = last.Code;
                continue;
            }
            for (var code = line.Contains(", Last>", StringComparison.Ordinal) ? first : last.Code; code <= last.Code; code++)
                records.Add(code, last with { Code = code });
        }
        return records;
    }
}
