using System.Globalization;

namespace Tidemark.Game;

/// <summary>A plain list of facts about the game and the system.</summary>
public sealed class SystemInfoConsoleWindow : CustomConsoleWindow
{
    private const float CopyButtonWidth = 200;

    private readonly SystemInfoWindow.Section[] _sections;

    public SystemInfoConsoleWindow()
    {
        Caption = "Info";
        _sections =
        [
            new SystemInfoWindow.Section("Project")
                .AddRecord("Version", BuildInfo.Version?.ToString() ?? "")
                .AddRecord("App id", SystemInfoWindow.AppId)
                .AddRecord("Commit id", BuildInfo.CommitId)
                .AddRecord("Engine version", SystemInfoWindow.EngineVersion)
                .AddRecord("Zephkit version", Zephkit.Current.Core.Version.ToString(CultureInfo.InvariantCulture)),
            SystemInfoWindow.DescribeDevice(), SystemInfoWindow.DescribeProcessor(), SystemInfoWindow.DescribeGraphics("Multithreaded rendering"),
            new SystemInfoWindow.Section("Other").AddRecord(new SystemInfoWindow.AdvertisingIdentifierRecord()),
        ];
        foreach (var section in _sections)
        {
            if (Widgets.Count > 0)
                this.AddSplitter();
            this.AddText(section.Name);
            foreach (var record in section.Records)
                record.CreateView(this);
        }
        this.AddSplitter();
        var end = this.AddHorizontalLayout();
        end.AddFlexibleSpace();
        end.AddButton("Copy All").SetFixedWidth(CopyButtonWidth).AddClickHandler(_ => ConsoleUtils.Clipboard = CreateReport());
    }

    public string CreateReport() => string.Join(Environment.NewLine + Environment.NewLine, _sections.Select(static section => string.Join(Environment.NewLine,
        [section.Name, .. section.Records.Where(static record => record.Value.Length > 0).Select(static record => $"    {record.Name}: {record.Value}")])));
}
