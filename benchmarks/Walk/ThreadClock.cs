using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tidemark.Benchmarks.Walk;

/// <summary>How long the calling thread itself has worked, whatever else the machine does. Elsewhere than on Linux it is the time that passes.</summary>
internal static partial class ThreadClock
{
    private const int ThreadTime = 3;

    public static double Milliseconds => OperatingSystem.IsLinux() && Read(ThreadTime, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Moment time);

    private readonly record struct Moment(nint Seconds, nint Nanoseconds);
}
