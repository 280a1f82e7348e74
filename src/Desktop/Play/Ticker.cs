using System.Diagnostics;
using System.Runtime;

namespace Tidemark.Desktop.Play;

/// <summary>Ticks a world, and runs the garbage collector in ticks that have time left. By itself the collector would stop the game for longer.</summary>
internal sealed class Ticker
{
    private const long LeastBytes = 1 << 20;        // bytes that must be allocated after a collection before the next one
    private const long CalmBytes = 32 << 10;        // bytes that a calm tick allocates at most
    private const int Calm = 6;                     // calm ticks in a row before a collection

    private static readonly TimeSpan Short = TimeSpan.FromMilliseconds(1);

    private long _tidiedAt;
    private long _lastBytes;
    private int _calmTicks;
    private int _fullRounds = GC.CollectionCount(2);
    private long _lastFullRound = FindLastFullRound();

    // With this mode, the runtime collects old objects only in the background, unless memory runs short.
    public Ticker() => GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;

    /// <summary>Collects both young generations. If only the first were collected, the second would fill up and then take long.</summary>
    public static void Tidy() => GC.Collect(1, GCCollectionMode.Forced, blocking: false);

    /// <summary>Begins to collect old objects in the background.</summary>
    public static void TidyOld() => GC.Collect(2, GCCollectionMode.Forced, blocking: false);

    /// <summary>Collects all garbage and compacts the memory. That stops the game, so call this while something covers the picture.</summary>
    public static void TidyAll()
    {
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    public void Tick(World world)
    {
        var start = Stopwatch.GetTimestamp();
        world.Tick();
        // No collection while a thread allocates much, since many of its objects are still in use.
        var bytes = GC.GetTotalAllocatedBytes();
        _calmTicks = bytes - _lastBytes > CalmBytes ? 0 : _calmTicks + 1;
        _lastBytes = bytes;
        if (bytes - _tidiedAt < LeastBytes || _calmTicks < Calm || Stopwatch.GetElapsedTime(start) > Short || IsOldBeingTidied())
            return;
        Tidy();
        _tidiedAt = bytes;
    }

    private static long FindLastFullRound() => Math.Max(GC.GetGCMemoryInfo(GCKind.Background).Index, GC.GetGCMemoryInfo(GCKind.FullBlocking).Index);

    /// <summary>Whether the runtime is still collecting old objects. CollectionCount rises when a collection begins. GetGCMemoryInfo tells of it only when it has ended.</summary>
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
