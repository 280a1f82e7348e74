using System.Globalization;

namespace Tidemark.Game;

// Facts about the device and the system.
public sealed partial class SystemInfoWindow
{
    internal static string AppId => typeof(SystemInfoWindow).Assembly.GetName().Name!;
    internal static string EngineVersion => new EngineVersionReporter().Version;

    internal static Section DescribeDevice()
    {
        var machine = World.Current.Platform.Machine;
        return new Section("Device")
            .AddRecord("Name", machine.Name)
            .AddRecord("Type", machine.Type)
            .AddRecord("Model", machine.Model)
            .AddRecord("OS", machine.System)
            .AddRecord("RAM", ToText(machine.Memory));
    }

    internal static Section DescribeProcessor()
    {
        var machine = World.Current.Platform.Machine;
        return new Section("CPU")
            .AddRecord("Type", machine.Processor)
            .AddRecord("Cores", ToText(machine.Cores))
            .AddRecord("Frequency", ToText(machine.Frequency));
    }

    /// <param name="threads">The name of the record that tells whether several threads draw.</param>
    internal static Section DescribeGraphics(string threads)
    {
        var graphics = World.Current.Platform.Graphics.Info;
        return new Section("GPU")
            .AddRecord("Vendor", graphics.Vendor)
            .AddRecord("Graphics API", graphics.Version)
            .AddRecord("VRAM", ToText(graphics.Memory))
            .AddRecord(threads, graphics.IsMultiThreaded.ToString())
            .AddRecord("Shader level", (graphics.ShaderLevel / 10f).ToString("N1", CultureInfo.InvariantCulture));
    }

    private static string ToText(int number) => number == 0 ? "" : number.ToString(CultureInfo.InvariantCulture);
}
