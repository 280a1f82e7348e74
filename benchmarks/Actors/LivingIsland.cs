using System.Numerics;
using Tidemark.Game;

namespace Tidemark.Benchmarks;

/// <summary>A tick of the first island, all of it raised and built, with everything that lives there.</summary>
public sealed class LivingIsland : Benchmark
{
    private const int Foes = 30, Workers = 12;

    public override void Run(Table table)
    {
        using var world = WholeIsland.Open();
        GameSaveData.Current.EquipDefaultWeapon();
        world.Run(10);
        table.Measure("a tick of the whole island", world.Tick, times: 600, atMost: 3);

        MeasureWorkers(table, world);

        var hero = Location.Instance!.PlayerCharacter!;
        hero.Health.SetParameters(1e9f, 0);
        for (var i = 0; i < Foes; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Foes);
            var foe = AIEnemy.Create(i % 2 == 0 ? AIEnemyType.Slime : AIEnemyType.TurtleShell, hero.Transform.Position + new Vector3(sin, 0, cos) * 5, Quaternion.Identity, disableDrop: true);
            foe.Health!.SetParameters(1e9f, 0);
        }
        world.Run(5);
        table.Measure($"the same while {Foes} enemies attack the hero", world.Tick, times: 600, atMost: 3);
    }

    /// <summary>Measures workers who never rest: their bags are full, and no storage has room.</summary>
    private static void MeasureWorkers(Table table, World world)
    {
        GameSaveData.Current.SetResourcesLimit("Storehouse", 0);
        var workers = Enumerable.Range(0, Workers).Select(i => AIResourceCollector.Create(AIResourceCollectorType.WoodCollector, new Vector3(i - 6, 0, 2), Quaternion.Identity)).ToList();
        world.Run(2);
        foreach (var worker in workers)
            worker.CollectorResourceStorage.AddResource(ResourceType.Wood, worker.CollectorResourceStorage.GetAvailablePlace(ResourceType.Wood));
        world.Run(15);
        table.Measure($"the same with {Workers} workers whose bags and storages are full", world.Tick, times: 600, atMost: 4);
        workers.ForEach(static worker => worker.Destroy());
    }
}
