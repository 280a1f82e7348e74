using System.Diagnostics;
using System.Runtime;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Ticks a world, and runs the garbage collector in ticks that have time left. By itself the runtime waits for many megabytes, and
/// then stops everything for some 8 milliseconds, most likely in a tick that allocates much and is long anyway.
/// </summary>
internal sealed class Ticker
{
    // So many bytes must be allocated before the next collection. Each collection waits for other threads to pause, so there should be few.
    private const long MostBytes = 1 << 20;
    private const long CalmBytes = 32 << 10;        // bytes that a calm tick allocates at most
    private const int Calm = 6;                     // calm ticks in a row before a collection

    private static readonly TimeSpan Short = TimeSpan.FromMilliseconds(1);

    private long _tidiedAt;
    private long _lastBytes;
    private int _calmTicks;
    private int _fullRounds = GC.CollectionCount(2);
    private long _lastFullRound = FindLastFullRound();

    // Lets the runtime collect old objects in the background.
    public Ticker() => GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;

    /// <summary>
    /// Collects both young generations. If it were only the first, the second would fill up until the runtime stops everything to collect it.
    /// All threads wait meanwhile; the more new objects are still in use, the longer it takes. If the runtime finds that the old generation
    /// needs it too, it collects that in the background.
    /// </summary>
    public static void Tidy() => GC.Collect(1, GCCollectionMode.Forced, blocking: false);

    /// <summary>Begins to collect old objects in the background: by itself the runtime would wait until there are many more.</summary>
    public static void TidyOld() => GC.Collect(2, GCCollectionMode.Forced, blocking: false);

    /// <summary>Collects everything and compacts the memory, so that the system gets the rest back. The game stops for so long that the player would see it.</summary>
    public static void TidyAll()
    {
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    public void Tick(World world)
    {
        var start = Stopwatch.GetTimestamp();
        world.Tick();
        // No collection while any thread allocates much: its half-finished objects would only be moved around.
        var bytes = GC.GetTotalAllocatedBytes();
        _calmTicks = bytes - _lastBytes > CalmBytes ? 0 : _calmTicks + 1;
        _lastBytes = bytes;
        if (bytes - _tidiedAt < MostBytes || _calmTicks < Calm || Stopwatch.GetElapsedTime(start) > Short || IsOldBeingTidied())
            return;
        Tidy();
        _tidiedAt = bytes;
    }

    private static long FindLastFullRound() => Math.Max(GC.GetGCMemoryInfo(GCKind.Background).Index, GC.GetGCMemoryInfo(GCKind.FullBlocking).Index);

    /// <summary>
    /// Whether old objects are still being collected in the background: a new collection might have to wait for that. The runtime counts such a
    /// collection when it begins, but describes it only when it has ended.
    /// </summary>
    private bool IsOldBeingTidied()
    {
        var begun = GC.CollectionCount(2);
        if (begun == _fullRounds)
            return false;
        var ended = FindLastFullRound();
        if (ended == _lastFullRound)
            return true;
        (_fullRounds, _lastFullRound) = (begun, ended);
        return false;
    }
}
