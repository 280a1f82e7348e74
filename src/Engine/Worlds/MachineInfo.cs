using System.Globalization;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>The machine that the game runs on, for reports. A value that cannot be found out is empty or 0.</summary>
public sealed record MachineInfo
{
    private const long Megabyte = 1024 * 1024;
    private const string ProcessorFile = "/proc/cpuinfo";           // only Linux has it
    private const string ModelFile = "/sys/devices/virtual/dmi/id/product_name";

    public string Name { get; init; } = Environment.MachineName;
    public string Type { get; init; } = "Desktop";
    public string Model { get; init; } = ReadLines(ModelFile).FirstOrDefault("").Trim();
    public string System { get; init; } = RuntimeInformation.OSDescription;

    /// <summary>In megabytes.</summary>
    public int Memory { get; init; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);

    public string Processor { get; init; } = ReadProcessor("model name") is { Length: > 0 } name ? name : RuntimeInformation.ProcessArchitecture.ToString();
    public int Cores { get; init; } = Environment.ProcessorCount;

    /// <summary>In megahertz.</summary>
    public int Frequency { get; init; } = float.TryParse(ReadProcessor("cpu MHz"), CultureInfo.InvariantCulture, out var frequency) ? (int)frequency : 0;

    private static string ReadProcessor(string key) => ReadLines(ProcessorFile).FirstOrDefault(line => line.StartsWith(key, StringComparison.Ordinal), ":").Split(':', 2)[1].Trim();

    private static IEnumerable<string> ReadLines(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllLines(file) : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }
}
