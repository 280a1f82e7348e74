using System.Collections.Concurrent;

namespace Tidemark.Benchmarks.Walk;

/// <summary>The saves that a road has left, played side by side.</summary>
internal static class SavedPlaces
{
    private const int Stack = 16 << 20;                     // bytes

    public static void Play(IEnumerable<string> saves, int threads, Action<string> play)
    {
        var waiting = new ConcurrentQueue<string>(saves);
        var workers = Enumerable.Range(0, threads).Select(_ => new Thread(() =>
        {
            while (waiting.TryDequeue(out var save))
                play(save);
        }, Stack)).ToList();
        workers.ForEach(static worker => worker.Start());
        workers.ForEach(static worker => worker.Join());
    }
}
