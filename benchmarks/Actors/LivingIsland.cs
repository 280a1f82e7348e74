using System.Numerics;
using Tidemark.Game;

namespace Tidemark.Benchmarks;

/// <summary>A tick of the first island, all of it raised and built, with everything that lives there.</summary>
public sealed class LivingIsland : Benchmark
{
    private const int Foes = 12;

    public override void Run(Table table)
    {
        using var world = WholeIsland.Open();
        GameSaveData.Current.EquipDefaultWeapon();
        world.Run(10);
        table.Measure("a tick of the whole island", world.Tick, times: 600, atMost: 3);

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
}
