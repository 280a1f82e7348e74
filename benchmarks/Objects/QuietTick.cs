namespace Tidemark.Benchmarks;

public sealed class QuietTick : Benchmark
{
    public override void Run(Table table)
    {
        using var world = new World(Crates.Library(3000));
        world.LoadScene("Placed");
        table.Measure("a tick with 3,000 static objects", world.Tick, times: 1000);
        for (var i = 0; i < 300; i++)
            world.CreateObject("Circler").AddComponent<Circler>();
        for (var i = 0; i < 100; i++)
            world.CreateObject("Thinker").AddComponent<Thinker>();
        table.Measure("the same with 300 updates and 100 routines", world.Tick, times: 1000, atMost: 1);
    }
}
