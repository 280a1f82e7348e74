using System.Diagnostics;
using System.Runtime;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Moves a world on, and tidies memory up in ticks that have time left. By itself the runtime waits for many megabytes, and
/// then stops everything for half a picture, most likely in a tick that makes much and is long anyway.
/// </summary>
internal sealed class Ticker
{
    private const long MostBytes = 256 << 10;

    private static readonly TimeSpan Short = TimeSpan.FromMilliseconds(1);

    private long _tidiedAt;

    // What is old is tidied up beside the game.
    public Ticker() => GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;

    public void Tick(World world)
    {
        var start = Stopwatch.GetTimestamp();
        world.Tick();
        if (GC.GetTotalAllocatedBytes() - _tidiedAt < MostBytes || Stopwatch.GetElapsedTime(start) > Short)
            return;
        // Both young generations, or the second would fill up in the same way.
        GC.Collect(1, GCCollectionMode.Forced, blocking: true, compacting: false);
        _tidiedAt = GC.GetTotalAllocatedBytes();
    }
}
