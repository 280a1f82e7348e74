using System.Text;

namespace Tidemark.Game;

/// <summary>Shows facts about the game and the system, and copies them for a report. Sections can be added until the console is initialised.</summary>
public sealed partial class SystemInfoWindow : CustomConsoleWindow, IConsoleInitializeHandler
{
    public const string MiscSectionName = "Misc";
    private const float CopyButtonWidth = 150;

    private readonly List<Section> _sections;

    public SystemInfoWindow()
    {
        Caption = "System Info";
        Spacing = 10;
        _sections =
        [
            new Section("Project").AddRecord("Version", BuildInfo.Version?.ToString() ?? "").AddRecord("App id", AppId).AddRecord("Engine version", EngineVersion),
            DescribeDevice(), DescribeProcessor(), DescribeGraphics("MT rendering"),
        ];
        MiscSection.AddRecord(new AdvertisingIdentifierRecord());
    }

    /// <summary>The section for other facts. It comes last in the window.</summary>
    public Section MiscSection => GetOrAddSection(MiscSectionName);

    public Section? GetSection(string name) => _sections.Find(section => section.Name == name);
    public bool ContainsSection(string name) => IndexOfSection(name) >= 0;

    public int IndexOfSection(string name) => _sections.FindIndex(section => section.Name == name);

    public Section GetOrAddSection(string name) => GetSection(name) ?? AddSection(name);
    public Section AddSection(string name) => AddSection(new Section(name));

    public Section AddSection(Section section)
    {
        _sections.Add(section);
        return section;
    }

    public string CreateReport() => string.Join(Environment.NewLine, _sections.Select(static section => Report(section.WriteToReport)));

    public void OnConsoleInitialize(IDevConsoleDesigner designer)
    {
        if (GetSection(MiscSectionName) is { } misc)
        {
            _sections.Remove(misc);
            _sections.Add(misc);
        }
        foreach (var section in _sections)
            section.CreateView(this);
        this.AddSplitter();
        var end = this.AddHorizontalLayout().SetAlignment(Align.Right);
        end.AddFlexibleSpace();
        end.AddButton("Copy All").SetFixedWidth(CopyButtonWidth).AddClickHandler(_ => ConsoleUtils.Clipboard = CreateReport());
    }

    private static string Report(Action<StringBuilder> write)
    {
        var report = new StringBuilder();
        write(report);
        return report.ToString();
    }
}
