using Tidemark.Game;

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

    [Theory]
    [InlineData("en-US", "Tidemark is running already.")]
    [InlineData("zh-CN", "Tidemark已经在运行了。")]
    public void TheSecondWindowSpeaksTheLanguageOfTheFirst(string language, string beginning)
    {
        var preferences = new Preferences(new FileStore(new Platform { DataFolder = _folder }));
        preferences.Set(GameStart.LanguageKey, language);
        preferences.Flush();
        using var first = FolderClaim.Take(_folder, Assert.Fail);
        Assert.StartsWith(beginning, Assert.Throws<StartException>(() => FolderClaim.Take(_folder, Assert.Fail)).Message, StringComparison.Ordinal);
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
