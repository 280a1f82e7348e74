using System.Numerics;

namespace Tidemark.Benchmarks;

public sealed class Screens : Benchmark
{
    /// <summary>60 rows of 5 elements.</summary>
    private const string Screen = """
        /Screen:
          Canvas:
          /List:
            ScrollView: { content: /Rows }
            /Rows:
              Column: { spacing: 4, padding: 20 }
              /Row: { prefab: Row, at: [PLACES] }
        """;

    private const string Row = """
        Box: { size: 0 28 }
        Image: { corners: 8 }
        Row: { spacing: 10 }
        /Name: { Text: { value: Palm wood, size: 20 } }
        /Gap:
        /Bar: { Box: { size: 200 20 }, Image: { corners: 10, fill: Bar } }
        /Count: { Text: { value: 12/40, size: 20 } }
        """;

    public override void Run(Table table)
    {
        var content = new ContentLibrary(typeof(Screens).Assembly);
        content.AddText("Row.prefab.yaml", Row);
        content.AddText("Screen.scene.yaml", Screen.Replace("PLACES", string.Join(", ", Enumerable.Repeat("0 0 0", 60))));
        using var world = new World(content);
        world.LoadScene("Screen");
        var texts = world.FindAll<Text>().Where(text => text.Name == "Count").ToArray();
        var bars = world.FindAll<Image>().Where(image => image.Name == "Bar").ToArray();
        string[] counts = ["12/40", "13/40", "114/400"];
        var tick = 0;

        table.Measure("tick with 300 UI elements, nothing changes", world.Tick, times: 1000);
        table.Measure("tick with 300 UI elements, 20 change", () =>
        {
            tick++;
            for (var i = 0; i < 10; i++)
            {
                texts[i].Value = counts[tick % counts.Length];
                bars[i].Amount = tick % 100 / 100f;
            }
            world.Tick();
        }, times: 1000, atMost: 2);
        table.Measure("tick with 300 UI elements, all of them move", () =>
        {
            texts[0].Transform.Root.LocalPosition += Vector3.UnitX;
            world.Tick();
        }, times: 1000, atMost: 2);
    }
}
