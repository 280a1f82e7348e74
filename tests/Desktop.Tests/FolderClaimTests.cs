namespace Tidemark.Desktop.Tests;

public sealed class FolderClaimTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("tidemark-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void OnlyOneWindowAtATimeHasTheSaves()
    {
        using (FolderClaim.Take(_folder, Assert.Fail))
            Assert.Throws<StartException>(() => FolderClaim.Take(_folder, Assert.Fail));
        using var next = FolderClaim.Take(_folder, Assert.Fail);
        Assert.NotNull(next);
    }

    [Fact]
    public void ThePlayerHearsBeforehandThatNothingCanBeSaved()
    {
        var (file, warnings) = (Path.Combine(_folder, "file"), new List<string>());
        File.WriteAllText(file, "");
        Assert.Null(FolderClaim.Take(file, warnings.Add));
        Assert.Contains(file, Assert.Single(warnings), StringComparison.Ordinal);
    }
}
