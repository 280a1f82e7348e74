using System.Text;

namespace Tidemark.Game;

public sealed partial class SystemInfoWindow
{
    /// <summary>Facts under a heading.</summary>
    public class Section(string name)
    {
        private readonly List<Record> _records = [];

        public string Name => name;
        public IReadOnlyList<Record> Records => _records;

        public int IndexOfRecord(string recordName) => _records.FindIndex(record => record.Name.Equals(recordName, StringComparison.OrdinalIgnoreCase));

        public Section AddRecord(string recordName, string value) => AddRecord(new ConstantRecord(recordName, value));

        public Section AddRecord(Record record)
        {
            _records.Add(record);
            return this;
        }

        public bool RemoveRecord(string recordName)
        {
            if (IndexOfRecord(recordName) is not (>= 0 and var index))
                return false;
            _records.RemoveAt(index);
            return true;
        }

        public Section AddOrReplaceRecord(string recordName, string value) => AddOrReplaceRecord(recordName, new ConstantRecord(recordName, value));

        public Section AddOrReplaceRecord(string recordName, Record record)
        {
            if (IndexOfRecord(recordName) is not (>= 0 and var index))
                return AddRecord(record);
            _records[index] = record;
            return this;
        }

        public virtual void CreateView(IConsoleContainerWidget container)
        {
            if (container.Widgets.Count > 0)
            {
                container.AddSpace(20);
                container.AddSplitter();
            }
            var header = container.AddHorizontalLayout();
            header.AddText(name);
            header.AddFlexibleSpace();
            header.AddButton("Copy").SetFixedWidth(CopyButtonWidth).AddClickHandler(_ => ConsoleUtils.Clipboard = Report(WriteToReport));
            foreach (var record in _records)
                record.CreateView(container);
        }

        public virtual void WriteToReport(StringBuilder report)
        {
            report.AppendLine(name).Append('=', name.Length).AppendLine();
            foreach (var record in _records)
                record.WriteToReport(report);
        }
    }
}
