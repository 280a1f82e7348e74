using System.Numerics;

namespace Tidemark.Benchmarks;

/// <summary>Movers and rays among thousands of areas that stand still.</summary>
public sealed class TriggerAreas : Benchmark
{
    private const int Areas = 3000;
    private const int Movers = 40;
    private const int Rays = 40;
    private static readonly int Targets = Layers.Mask("Default", "Player");

    public override void Run(Table table)
    {
        using var world = new World();
        Field.Build(world);
        for (var i = 0; i < Areas; i++)
        {
            var area = Field.Place(world, "Area", i % 60 * 1.4f - 42, i / 60 * 1.6f - 40);
            area.Layer = Layers.IndexOf("PlayerTrigger");
            area.AddComponent<SphereCollider>(sphere => (sphere.Radius, sphere.IsTrigger) = (1.5f, true));
        }
        table.Measure($"a tick with {Areas} areas and nobody moving", world.Tick, times: 10_000);

        var movers = Enumerable.Range(0, Movers).Select(i => Mover(world, i)).ToArray();
        var turn = 0f;
        table.Measure($"a tick with {Movers} movers and {Rays} rays among them", () =>
        {
            turn += 0.005f;
            for (var i = 0; i < Movers; i++)
                movers[i].Position = new Vector3(30 * MathF.Cos(turn + i), 0, 30 * MathF.Sin(turn + i));
            for (var i = 0; i < Rays; i++)
                world.Physics.Raycast(movers[i].Position + Vector3.UnitY, movers[i].Forward, out _, 10, Targets);
            world.Tick();
        }, times: 1000, atMost: 0.6);
    }

    private static Transform Mover(World world, int number)
    {
        var mover = Field.Place(world, "Mover", number, 0);
        mover.Layer = Layers.IndexOf("Player");
        mover.Transform.LocalRotation = Vectors.Turn(0, number * 40, 0);
        mover.AddComponent<RigidBody>();
        mover.AddComponent<CapsuleCollider>(capsule => (capsule.Radius, capsule.Height, capsule.Center) = (0.4f, 1.8f, new Vector3(0, 0.9f, 0)));
        return mover.Transform;
    }
}
