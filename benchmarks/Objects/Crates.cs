namespace Tidemark.Benchmarks;

/// <summary>Content with many crates.</summary>
internal static class Crates
{
    private const string Crate = "StaticLid: crate\nStaticMark:\nStaticCrate: { health: 3, returnTime: 12.5, color: ffd24a, size: 1 1 2, lid: . }\n";

    /// <summary>The prefab <c>Crate</c>, the scene <c>Written</c> with each crate written out, and <c>Placed</c> with copies of the prefab.</summary>
    public static ContentLibrary Library(int count)
    {
        var content = new ContentLibrary(typeof(Crates).Assembly);
        content.AddText("Crate.prefab.yaml", Crate);
        content.AddText("Written.scene.yaml", string.Concat(Enumerable.Range(0, count).Select(i =>
            $"/Crate {i}:\n  position: {Place(i)}\n  {Crate.ReplaceLineEndings("\n  ").TrimEnd()}\n")));
        content.AddText("Placed.scene.yaml", $"/Crate:\n  prefab: Crate\n  at:\n{string.Concat(Enumerable.Range(0, count).Select(i => $"  - {Place(i)}\n"))}");
        return content;
    }

    private static string Place(int i) => $"{i % 60} 0 {i / 60}";
}
