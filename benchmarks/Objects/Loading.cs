namespace Tidemark.Benchmarks;

public sealed class Loading : Benchmark
{
    public override void Run(Table table)
    {
        var content = Crates.Library(3000);
        using var world = new World(content);
        table.MeasureFirst("load 3,000 written objects for the first time", () => world.LoadScene("Written"), atMost: 300);
        table.MeasureFirst("load 3,000 copies of a prefab for the first time", () => world.LoadScene("Placed"), atMost: 300);
        table.Measure("load 3,000 objects again", () => Reload(world, "Written"), atMost: 300);
    }

    private static void Reload(World world, string name)
    {
        foreach (var scene in world.Scenes)
            _ = world.UnloadSceneAsync(scene);
        world.Tick();
        world.LoadScene(name);
    }
}
