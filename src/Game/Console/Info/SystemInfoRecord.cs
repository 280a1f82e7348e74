namespace Tidemark.Game;

/// <summary>A fact with its name.</summary>
public class SystemInfoRecord(string name)
{
    private const float NameWidth = 250;
    private static readonly Color NameColor = new(189 / 255f, 189 / 255f, 1);

    public string Name => name;

    /// <summary>Without one there is no row, only a line in the report.</summary>
    public string Value { get; set; } = "";

    public virtual void CreateView(IConsoleContainerWidget container)
    {
        if (Value.Length > 0)
            AddRow(container).AddText(Value).SetFlexibleWidth(1);
    }

    /// <summary>A row that begins with the name.</summary>
    protected ConsoleHorizontalLayout AddRow(IConsoleContainerWidget container)
    {
        var row = container.AddHorizontalLayout();
        row.AddText(name + ":").SetTextAlignment(Align.Right).SetColor(NameColor).SetFixedWidth(NameWidth);
        return row;
    }
}
