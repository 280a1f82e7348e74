using System.Diagnostics;

namespace Tidemark.Engine;

/// <summary>Ticks a world by hand, for tests and tools.</summary>
public static class WorldRunner
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>Ticks until so many seconds have passed in the world.</summary>
    public static void Run(this World world, float seconds)
    {
        for (var ticks = (int)MathF.Round(seconds / Clock.Step); ticks > 0; ticks--)
            world.Tick();
    }

    /// <summary>Ticks until the task has ended, and throws its error if it has one.</summary>
    public static void RunUntil(this World world, Task task)
    {
        var watch = Stopwatch.StartNew();
        while (!task.IsCompleted)
        {
            if (watch.Elapsed > Patience)
                throw new TimeoutException("The task did not end.");
            world.Tick();
            Thread.Yield();
        }
        task.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="RunUntil(World, Task)"/>
    public static T RunUntil<T>(this World world, Task<T> task)
    {
        world.RunUntil((Task)task);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Ticks until the condition holds; false when it still does not after so many seconds of the world.</summary>
    public static bool RunUntil(this World world, Func<bool> condition, float seconds)
    {
        for (var ticks = (int)MathF.Round(seconds / Clock.Step); ticks > 0 && !condition(); ticks--)
            world.Tick();
        return condition();
    }
}
