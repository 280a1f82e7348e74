namespace Tidemark.Benchmarks;

/// <summary>
/// One or a few rows of the table. A new class in any folder here is found by itself. Each benchmark runs in a process of its own,
/// so the first call of anything is as slow as for a player.
/// </summary>
public abstract class Benchmark
{
    public abstract void Run(Table table);
}
