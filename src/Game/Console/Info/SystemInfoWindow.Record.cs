using System.Text;

namespace Tidemark.Game;

public sealed partial class SystemInfoWindow
{
    /// <summary>A fact with its name.</summary>
    public abstract class Record(string name)
    {
        private const float NameWidth = 250;

        private static readonly Color NameColor = new(189 / 255f, 189 / 255f, 1);

        public string Name => name;

        /// <summary>The fact as text. An empty one gets no row in the window.</summary>
        public string Value { get; set; } = "";

        public virtual void CreateView(IConsoleContainerWidget container)
        {
            if (Value.Length > 0)
                AddRow(container).AddText(Value).SetFlexibleWidth(1);
        }

        public virtual void WriteToReport(StringBuilder report) => report.Append(name).Append(": ").AppendLine(Value);

        protected ConsoleHorizontalLayout AddRow(IConsoleContainerWidget container)
        {
            var row = container.AddHorizontalLayout();
            row.AddText(name + ":").SetTextAlignment(Align.Right).SetColor(NameColor).SetFixedWidth(NameWidth);
            return row;
        }
    }

    /// <summary>A fact that is already known.</summary>
    public sealed class ConstantRecord : Record
    {
        public ConstantRecord(string name, string value) : base(name) => Value = value;
    }
}
