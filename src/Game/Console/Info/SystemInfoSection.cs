using System.Text;

namespace Tidemark.Game;

/// <summary>Facts under a heading.</summary>
public sealed class SystemInfoSection(string name)
{
    private readonly List<SystemInfoRecord> _records = [];

    public string Name => name;
    public IReadOnlyList<SystemInfoRecord> Records => _records;

    public SystemInfoSection AddRecord(string recordName, string value) => AddRecord(new SystemInfoRecord(recordName) { Value = value });

    public SystemInfoSection AddRecord(SystemInfoRecord record)
    {
        _records.Add(record);
        return this;
    }

    /// <summary>Takes the place of the record with that name, whatever its letters' case.</summary>
    public SystemInfoSection AddOrReplaceRecord(string recordName, string value)
    {
        var index = _records.FindIndex(record => record.Name.Equals(recordName, StringComparison.OrdinalIgnoreCase));
        if (index < 0)
            return AddRecord(recordName, value);
        _records[index] = new SystemInfoRecord(recordName) { Value = value };
        return this;
    }

    public string CreateReport()
    {
        var report = new StringBuilder().AppendLine(name).Append('=', name.Length).AppendLine();
        foreach (var record in _records)
            report.Append(record.Name).Append(": ").AppendLine(record.Value);
        return report.ToString();
    }
}
