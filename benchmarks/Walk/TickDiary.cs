using System.Diagnostics;

namespace Tidemark.Benchmarks.Walk;

/// <summary>Measures every tick of a world: how long it takes, and how much memory it asks for.</summary>
internal sealed class TickDiary
{
    private readonly List<double> _milliseconds = [];
    private readonly List<long> _bytes = [];

    public double Longest => _milliseconds.Max();
    public double Average => _milliseconds.Average();

    /// <summary>What a tick asks for in which nothing special happens, as in most of them.</summary>
    public long UsualBytes => _bytes.Order().ElementAt(_bytes.Count / 2);

    public int CountAbove(double milliseconds) => _milliseconds.Count(time => time > milliseconds);

    public void Tick(World world)
    {
        var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        world.Tick();
        _milliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        _bytes.Add(GC.GetAllocatedBytesForCurrentThread() - bytes);
    }
}
