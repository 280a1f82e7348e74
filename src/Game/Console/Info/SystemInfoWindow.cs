using System.Globalization;

namespace Tidemark.Game;

/// <summary>Tells what the game is and what it runs on, and copies that for a report. Sections can be added until the console is initialised.</summary>
public sealed class SystemInfoWindow : CustomConsoleWindow, IConsoleInitializeHandler
{
    private const float CopyButtonWidth = 150;
    private const string MiscSectionName = "Misc";

    private readonly List<SystemInfoSection> _sections = [];

    public SystemInfoWindow()
    {
        Caption = "System Info";
        Spacing = 10;
        var (machine, graphics) = (World.Current.Platform.Machine, World.Current.Platform.Graphics.Info);
        AddSection("Project")
            .AddRecord("Version", BuildInfo.Version?.ToString() ?? "")
            .AddRecord("App id", typeof(SystemInfoWindow).Assembly.GetName().Name!)
            .AddRecord("Engine version", new EngineVersionReporter().Version);
        AddSection("Device")
            .AddRecord("Name", machine.Name)
            .AddRecord("Type", machine.Type)
            .AddRecord("Model", machine.Model)
            .AddRecord("OS", machine.System)
            .AddRecord("RAM", ToText(machine.Memory));
        AddSection("CPU")
            .AddRecord("Type", machine.Processor)
            .AddRecord("Cores", ToText(machine.Cores))
            .AddRecord("Frequency", ToText(machine.Frequency));
        AddSection("GPU")
            .AddRecord("Vendor", graphics.Vendor)
            .AddRecord("Graphics API", graphics.Version)
            .AddRecord("VRAM", ToText(graphics.Memory))
            .AddRecord("MT rendering", graphics.IsMultiThreaded.ToString())
            .AddRecord("Shader level", (graphics.ShaderLevel / 10f).ToString("N1", CultureInfo.InvariantCulture));
        AddSection(MiscSectionName).AddRecord(new AdvertisingIdentifierRecord());
    }

    public SystemInfoSection? GetSection(string name) => _sections.Find(section => section.Name == name);
    public SystemInfoSection GetOrAddSection(string name) => GetSection(name) ?? AddSection(name);

    public SystemInfoSection AddSection(string name)
    {
        var section = new SystemInfoSection(name);
        _sections.Add(section);
        return section;
    }

    public string CreateReport() => string.Join(Environment.NewLine, _sections.Select(section => section.CreateReport()));

    public void OnConsoleInitialize(IDevConsoleDesigner designer)
    {
        if (GetSection(MiscSectionName) is { } misc)
        {
            _sections.Remove(misc);
            _sections.Add(misc);
        }
        foreach (var section in _sections)
        {
            if (Widgets.Count > 0)
            {
                this.AddSpace(20);
                this.AddSplitter();
            }
            var header = this.AddHorizontalLayout();
            header.AddText(section.Name);
            header.AddFlexibleSpace();
            header.AddButton("Copy").SetFixedWidth(CopyButtonWidth).AddClickHandler(_ => ConsoleUtils.Clipboard = section.CreateReport());
            foreach (var record in section.Records)
                record.CreateView(this);
        }
        this.AddSplitter();
        var end = this.AddHorizontalLayout().SetAlignment(Align.Right);
        end.AddFlexibleSpace();
        end.AddButton("Copy All").SetFixedWidth(CopyButtonWidth).AddClickHandler(_ => ConsoleUtils.Clipboard = CreateReport());
    }

    private static string ToText(int number) => number == 0 ? "" : number.ToString(CultureInfo.InvariantCulture);
}
