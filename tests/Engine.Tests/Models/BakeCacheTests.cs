namespace Tidemark.Engine.Tests.Models;

public sealed class BakeCacheTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("tidemark-bakes-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void TheSecondStartReadsWhatTheFirstHasBaked()
    {
        var first = Bake("parts: [{ joint: lid, box: 1 }]");
        Assert.Single(_folder.GetFiles());
        var second = Bake("parts: [{ joint: lid, box: 1 }]");
        Assert.Single(_folder.GetFiles());
        Assert.Equal(first.Vertices, second.Vertices);
        Assert.Equal(first.Indices, second.Indices);
        Assert.Equal(first.Shadow, second.Shadow);
        Assert.Equal(first.Joints, second.Joints);

        Bake("parts: [{ joint: lid, box: 1, color: ff0000 }]");
        Assert.Equal(2, _folder.GetFiles().Length);
    }

    [Fact]
    public void WhatIsBakedAheadWaitsOnTheDiskAndInMemoryOnlyWithoutOne()
    {
        var content = new ContentLibrary();
        content.AddText("Box.model.yaml", "parts: [{ box: 1 }]");
        var model = content.Find<ModelRecipe>("Box")!;
        model.BakeAhead(new BakeCache(_folder.FullName));
        Assert.Single(_folder.GetFiles());
        Assert.False(model.IsBaked);
        model.BakeAhead(new BakeCache());
        Assert.True(model.IsBaked);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(400)]
    public void ABrokenFileIsBakedAnew(int length)
    {
        var first = Bake("parts: [{ box: 1 }]");
        var file = _folder.GetFiles().Single().FullName;
        var bytes = File.ReadAllBytes(file);
        File.WriteAllBytes(file, [.. bytes.AsSpan(0, length), .. new byte[length]]);
        Assert.Equal(first.Vertices, Bake("parts: [{ box: 1 }]").Vertices);
        Assert.Equal(bytes, File.ReadAllBytes(file));
    }

    [Fact]
    public void AChangedPaletteOrIncludedModelIsBakedAnew()
    {
        foreach (var (color, size) in new[] { ("f8dfa6", 1), ("f8dfa7", 1), ("f8dfa7", 2) })
        {
            var content = new ContentLibrary();
            content.AddText("Test.palette.yaml", $"sand: {color}");
            content.AddText("Nail.model.yaml", $"parts: [{{ box: {size} }}]");
            content.AddText("Board.model.yaml", "parts: [{ model: Nail, color: sand }]");
            content.Find<ModelRecipe>("Board")!.ShadedMesh(new BakeCache(_folder.FullName));
        }
        Assert.Equal(3, _folder.GetFiles().Length);
    }

    [Fact]
    public void TheLastMegabytesOfADiskAreLeftToTheSaves()
    {
        var free = 299L << 20;
        var cache = new BakeCache(_folder.FullName, _ => free);
        cache.Write("mesh", [1]);
        Assert.Empty(_folder.GetFiles());
        free = 301 << 20;
        cache.Write("mesh", [1]);
        Assert.Equal([1], cache.Read("mesh"));
    }

    [Fact]
    public void ALongEveningLeavesNoMoreThanALimitAndWhatIsStillUsed()
    {
        const int Most = 80 * 1024;
        new BakeCache(_folder.FullName).Write("hero", new byte[8 * 1024]);
        File.SetLastWriteTimeUtc(Path.Combine(_folder.FullName, "hero"), DateTime.UtcNow.AddDays(-30));
        var cache = new BakeCache(_folder.FullName, mostBytes: Most);
        Assert.NotNull(cache.Read("hero"));
        for (var building = 0; building < 40; building++)
        {
            cache.Write($"shade{building}", new byte[8 * 1024]);
            File.SetLastWriteTimeUtc(Path.Combine(_folder.FullName, $"shade{building}"), DateTime.UtcNow.AddHours(building - 50));
            Assert.InRange(_folder.GetFiles().Sum(file => file.Length), 1, Most);
        }
        Assert.NotNull(cache.Read("hero"));
        Assert.NotNull(cache.Read("shade38"));
    }

    [Fact]
    public void AFailedDraftDoesNotStay()
    {
        using var log = new LogCapture();
        new BakeCache(_folder.FullName).FindOrMake("mesh", _ => 0, (_, _) => throw new IOException("No space left on device"), () => 1);
        Assert.Single(log.Warnings);
        Assert.Empty(_folder.GetFiles());

        var (left, fresh) = (Path.Combine(_folder.FullName, "a.1.draft"), Path.Combine(_folder.FullName, "a.2.draft"));
        File.WriteAllText(left, "");
        File.WriteAllText(fresh, "");
        File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddHours(-2));
        _ = new BakeCache(_folder.FullName);
        Assert.Equal([fresh], _folder.GetFiles().Select(file => file.FullName));
    }

    private Mesh Bake(string recipe)
    {
        var content = new ContentLibrary();
        content.AddText("Box.model.yaml", recipe);
        return content.Find<ModelRecipe>("Box")!.ShadedMesh(new BakeCache(_folder.FullName));
    }
}
