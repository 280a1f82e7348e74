using System.Diagnostics;
using System.Runtime;
using Tidemark.Desktop.Play;
using Tidemark.Game;

namespace Tidemark.Benchmarks.Walk;

/// <summary>Measures something that happens again and again, such as a tick: how long it takes, why, and how much memory it asks for.</summary>
/// <param name="waits">Whether other threads do a part of the work, as for a picture. If not, time that other programs took does not count.</param>
internal sealed class Diary(bool waits = false)
{
    /// <summary>Milliseconds from which on a round of the collector is worth a line.</summary>
    private const double LongRound = 4;

    // Room for all entries, so that the diary gives the collector nothing to do.
    private readonly List<Entry> _entries = new(1 << 16);
    private readonly List<(double Second, string Kind)> _rounds = [];
    private Entry _begun;

    /// <summary>Whether the player sees the game: neither the splash, nor the tide between two levels, nor the curtain after the prologue hides it.</summary>
    public static bool IsSeen => GameStart.IsOver && !GameHudManager.IsCovered && UIScreenLayout.FindScreen<StartLogoScreen>()?.GetComponentInChildren<Group>() is not { Alpha: 1 };

    public double Longest => _entries.Max(entry => entry.Milliseconds);
    public double Average => _entries.Average(entry => entry.Milliseconds);
    public double Usual => _entries.Select(entry => entry.Milliseconds).Order().ElementAt(_entries.Count / 2);

    /// <summary>The memory that an entry asks for when nothing special happens, as most of the time.</summary>
    public long UsualBytes => _entries.Select(entry => entry.Bytes).Order().ElementAt(_entries.Count / 2);

    public int CountAbove(double milliseconds) => _entries.Count(entry => entry.Milliseconds > milliseconds);

    public void Begin() => _begun = Entry.Now(0);

    public void End(double second)
    {
        var now = Entry.Now(second);
        var (passed, worked, collecting) = (now.Milliseconds - _begun.Milliseconds, now.Working - _begun.Working, now.Collecting - _begun.Collecting);
        var counted = waits ? passed : Math.Min(passed, worked + collecting);
        _entries.Add(new Entry(second, counted, worked, now.Compiling - _begun.Compiling, collecting, now.Bytes - _begun.Bytes));
        if (collecting > LongRound)
            _rounds.Add((second, Describe(GC.GetGCMemoryInfo(GCKind.Any))));
    }

    public void Tick(Ticker ticker, World world)
    {
        Begin();
        ticker.Tick(world);
        End(world.Clock.UnscaledTime);
    }

    /// <summary>A tick of play, which counts only if the player sees what happens.</summary>
    public void Play(Ticker ticker, World world)
    {
        if (IsSeen)
            Tick(ticker, world);
        else
            ticker.Tick(world);
    }

    /// <summary>Prints the longest entries, as places where a search for the cause can begin.</summary>
    public void TellLongest(string what)
    {
        foreach (var entry in _entries.OrderByDescending(entry => entry.Milliseconds).Take(9))
            Console.Error.WriteLine($"{what} at {entry.Second:0.00} s: {entry.Milliseconds:0.0} ms, of which {entry.Working:0.0} working, {entry.Compiling:0.0} compiling and {entry.Collecting:0.0} collecting; {entry.Bytes / 1024} kB");
        foreach (var (second, kind) in _rounds)
            Console.Error.WriteLine($"{what} at {second:0.00} s: collected {kind}");
    }

    private static string Describe(GCMemoryInfo round) =>
        $"generation {round.Generation}{(round.Concurrent ? " in the background" : "")}{(round.Compacted ? ", compacting" : "")}: {string.Join(" + ", round.PauseDurations.ToArray().Select(pause => $"{pause.TotalMilliseconds:0.0}"))} ms, {round.PromotedBytes >> 20} MB stayed, {round.HeapSizeBytes >> 20} MB in all";

    private readonly record struct Entry(double Second, double Milliseconds, double Working, double Compiling, double Collecting, long Bytes)
    {
        public static Entry Now(double second) => new(second, Stopwatch.GetElapsedTime(0).TotalMilliseconds, ThreadClock.Milliseconds, JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds,
            GC.GetTotalPauseDuration().TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread());
    }
}
