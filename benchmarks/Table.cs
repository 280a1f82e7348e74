using System.Diagnostics;
using System.Globalization;

namespace Tidemark.Benchmarks;

/// <summary>Measures calls and prints a row for each.</summary>
public sealed class Table
{
    private const int Rounds = 7;

    public static void PrintHeader() => Print("", "time", "at most", "memory");

    /// <summary>Measures the very first call.</summary>
    /// <param name="atMost">The budget in milliseconds, if there is one.</param>
    public void MeasureFirst(string what, Action action, double? atMost = null)
    {
        var (milliseconds, bytes) = Time(action, 1);
        Print(what, milliseconds, atMost, bytes);
    }

    /// <summary>Measures a call that has been made often, as the middle of several rounds.</summary>
    /// <param name="times">Calls in a round; the row shows a single one.</param>
    /// <param name="atMost">The budget in milliseconds, if there is one.</param>
    public void Measure(string what, Action action, int times = 1, double? atMost = null)
    {
        // A first round that is not counted: the runtime compiles hot code again after a while.
        Time(action, times);
        Thread.Yield();
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Time(action, times)).ToArray();
        Print(what, rounds.Select(round => round.Milliseconds).Order().ElementAt(Rounds / 2), atMost, rounds[^1].Bytes);
    }

    private static (double Milliseconds, double Bytes) Time(Action action, int times)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < times; i++)
            action();
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / times, (GC.GetAllocatedBytesForCurrentThread() - before) / (double)times);
    }

    private static void Print(string what, double milliseconds, double? atMost, double bytes) =>
        Print(what, Duration(milliseconds), atMost is { } limit ? Duration(limit) : "", bytes < 1024 ? Write(bytes, "B") : Write(bytes / 1024, "KB"));

    private static string Duration(double milliseconds) => milliseconds switch
    {
        < 0.001 => Write(milliseconds * 1e6, "ns"),
        < 1 => Write(milliseconds * 1e3, "µs"),
        _ => Write(milliseconds, "ms"),
    };

    private static string Write(double value, string unit) => string.Create(CultureInfo.InvariantCulture, $"{value:0.#} {unit}");

    private static void Print(string what, string time, string atMost, string memory) => Console.WriteLine($"{what,-64}{time,10}{atMost,10}{memory,12}");
}
