using System.Globalization;

namespace Tidemark.Benchmarks.Grove;

/// <summary>The time and memory that this process takes, as the kernel counts them. Its clock has steps of 10 ms.</summary>
internal static class ProcessCost
{
    /// <summary>Milliseconds that all threads have worked, or only the calling one.</summary>
    public static double AllThreads => Worked("self");
    public static double ThisThread => Worked("thread-self");

    public static double SinceStart =>
        double.Parse(File.ReadAllText("/proc/uptime").Split(' ')[0], CultureInfo.InvariantCulture) * 1000 - Number("self", 21) * 10;

    public static double PeakMegabytes
    {
        get
        {
            var line = File.ReadLines("/proc/self/status").First(line => line.StartsWith("VmHWM", StringComparison.Ordinal));
            return double.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[^2], CultureInfo.InvariantCulture) / 1024;
        }
    }

    private static double Worked(string whose) => (Number(whose, 13) + Number(whose, 14)) * 10;

    /// <summary>A field of the process's line of numbers; the name before them may hold spaces.</summary>
    private static double Number(string whose, int field)
    {
        var line = File.ReadAllText($"/proc/{whose}/stat");
        return double.Parse(line[(line.LastIndexOf(')') + 2)..].Split(' ')[field - 2], CultureInfo.InvariantCulture);
    }
}
