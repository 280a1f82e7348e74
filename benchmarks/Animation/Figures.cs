namespace Tidemark.Benchmarks;

public sealed class Figures : Benchmark
{
    public override void Run(Table table)
    {
        var content = new ContentLibrary();
        content.AddFolder(new Platform().ContentFolder);
        content.AddText("Crowd.scene.yaml", $$"""
            /Camera: { Camera, position: 0 0 -60 }
            /Hero:
              Model: Hero
              Animator: Hero
              /hand.r: { /Axe: { Model: Axe } }
              at: [{{string.Join(", ", Enumerable.Range(0, 60).Select(i => $"{i % 10 - 5} 0 {i / 10}"))}}]
            """);
        using var world = new World(content);
        foreach (var animator in world.LoadScene("Crowd").World.FindAll<Animator>())
            animator.SetFloat("Direct", 1);
        world.Run(1);
        table.Measure("60 figures walk, tools in their hands", () => world.Animation.Advance(), times: 200, atMost: 0.25);
    }
}
