namespace Tidemark.Engine.Tests;

internal static class Memory
{
    /// <summary>
    /// The bytes that something takes each time it is done. The runtime enlarges tables of its own now and then, on whatever
    /// thread needs them, so a single measurement may count what is none of ours.
    /// </summary>
    public static long TakenBy(Action work)
    {
        var least = long.MaxValue;
        for (var i = 0; i < 3 && least > 0; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
