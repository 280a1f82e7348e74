using System.Numerics;

namespace Tidemark.Benchmarks;

/// <summary>Sixty characters on a field with walls, each sent somewhere else every two seconds.</summary>
public sealed class Walkers : Benchmark
{
    private const int Count = 60;
    private const int Pause = 120;

    public override void Run(Table table)
    {
        using var world = new World();
        Field.Build(world);
        var walkers = Enumerable.Range(0, Count).Select(i => Field.Place(world, "Walker", i % 10 * 7 - 32, i / 10 * 11 - 28).AddComponent<NavAgent>()).ToArray();
        var surface = world.Find<NavSurface>()!;
        table.Measure("build the walkable places of 84 × 84 m", surface.Build);

        var tick = 0;
        table.Measure($"a tick with {Count} walkers and their paths", () =>
        {
            var round = ++tick / Pause;
            for (var i = tick % Pause; i < Count; i += Pause)
                walkers[i].SetDestination(new Vector3((i * 7 + round * 31) % 80 - 40, 0, (i * 13 + round * 17) % 80 - 40));
            world.Tick();
        }, times: 10 * Pause, atMost: 0.6);
    }
}
