using System.Diagnostics;

namespace Tidemark.Benchmarks;

/// <summary>Lets a run that needs a window have one on a machine without a display.</summary>
internal static class VirtualDisplay
{
    private const string Program = "/usr/bin/xvfb-run";

    public static bool IsNeeded => Environment.GetEnvironmentVariable("DISPLAY") is null && File.Exists(Program);

    public static int Run(string run)
    {
        var start = new ProcessStartInfo(Program, ["-a", "-s", "-screen 0 1280x720x24", Environment.ProcessPath!, run]);
        start.Environment["LIBGL_ALWAYS_SOFTWARE"] = "1";
        using var process = Process.Start(start)!;
        process.WaitForExit();
        return process.ExitCode;
    }
}
