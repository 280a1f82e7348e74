namespace Tidemark.Benchmarks;

/// <summary>What the first start makes of the content, and how fast the second one has it.</summary>
public sealed class Baking : Benchmark
{
    private const int ModelsOfALevel = 60;

    public override void Run(Table table)
    {
        var folder = Directory.CreateTempSubdirectory("tidemark-bakes-").FullName;
        try
        {
            table.MeasureFirst($"bake the {ModelsOfALevel} models of a level at the first start", () => BakeModels(folder), atMost: 1300);
            table.MeasureFirst("read them at the next start", () => BakeModels(folder), atMost: 100);
            table.MeasureFirst("bake the first island", () => BakeGround(folder), atMost: 300);
            table.MeasureFirst("read it at the next start", () => BakeGround(folder), atMost: 20);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static void BakeModels(string folder)
    {
        var cache = new BakeCache(folder);
        Parallel.ForEach(Models(Library()), model => model.ShadedMesh(cache));
    }

    private static void BakeGround(string folder)
    {
        var content = Library();
        content.AddText("Measured.scene.yaml", "/Ground: { Ground: Homeshore }\n/Rock: { Model: Rock, at: [0 0, 3 3, -5 5, 7 -3, 12 2] }");
        using var world = new World(content, platform: new Platform { Bakes = new BakeCache(folder), Graphics = new BlindDevice() });
        world.LoadScene("Measured");
        world.Tick();
    }

    private static IEnumerable<ModelRecipe> Models(ContentLibrary content) =>
        Directory.EnumerateFiles(ContentFolder, "*.model.yaml", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal).Take(ModelsOfALevel).Select(path => content.Find<ModelRecipe>(Path.GetFileName(path).Split('.')[0])!).ToList();

    private static ContentLibrary Library()
    {
        var content = new ContentLibrary();
        foreach (var kind in new[] { "model", "palette", "ground" })
        {
            foreach (var path in Directory.EnumerateFiles(ContentFolder, $"*.{kind}.yaml", SearchOption.AllDirectories))
                content.AddText(Path.GetFileName(path), File.ReadAllText(path));
        }
        return content;
    }

    private static string ContentFolder => new Platform().ContentFolder;
}
