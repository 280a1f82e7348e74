namespace Tidemark.Benchmarks;

public sealed class Copies : Benchmark
{
    public override void Run(Table table)
    {
        using var world = new World(Crates.Library(0));
        var crate = world.Content.FindPrefab("Crate")!.GetComponent<StaticCrate>()!;
        var copies = new List<StaticCrate>();
        table.Measure("copy a prefab with 3 components", () => copies.Add(world.Instantiate(crate)), times: 1000);
        table.Measure("switch 1,000 pooled copies off and on", () =>
        {
            for (var i = 0; i < 1000; i++)
                copies[i].SceneObject.SetActive(false);
            for (var i = 0; i < 1000; i++)
                copies[i].SceneObject.SetActive(true);
        });
        table.Measure("find the first of a class", () => world.Find<StaticCrate>(), times: 100_000, atMost: 0.0002);
    }
}
