namespace Tidemark.Desktop.Tests;

public sealed class RunLogTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("tidemark-").FullName;

    private string LogFile => Path.Combine(_folder, "log.txt");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void ProgramsThatShareALogKeepEachOthersLines()
    {
        using (new RunLog(_folder))
        using (new RunLog(_folder))
        {
            Log.Info("a first line");
            Log.Info("second");
        }
        var lines = File.ReadAllLines(LogFile);
        Assert.Equal(2, lines.Count(line => line.EndsWith(" a first line", StringComparison.Ordinal)));
        Assert.Equal(2, lines.Count(line => line.EndsWith(" second", StringComparison.Ordinal)));
    }

    [Fact]
    public void AFullLogBeginsAnewWhereItLies()
    {
        var elsewhere = Path.Combine(_folder, "elsewhere.txt");
        File.WriteAllText(elsewhere, new string('x', 300_000));
        // Windows lets only few users make links.
        if (OperatingSystem.IsWindows())
            File.Move(elsewhere, elsewhere = LogFile);
        else
            File.CreateSymbolicLink(LogFile, elsewhere);

        using (new RunLog(_folder))
            Log.Info("new");
        Assert.EndsWith(" new", File.ReadAllText(elsewhere).TrimEnd(), StringComparison.Ordinal);
        Assert.Equal(300_000, new FileInfo(Path.Combine(_folder, "log.old.txt")).Length);
    }
}
