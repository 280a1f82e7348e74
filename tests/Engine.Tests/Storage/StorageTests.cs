using System.Text;

namespace Tidemark.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly Platform _platform = new();
    private readonly FileStore _files;

    public StorageTests() => _files = new FileStore(_platform);

    public void Dispose() => _platform.Dispose();

    [Theory]
    [InlineData(FileStep.Write, "old")]
    [InlineData(FileStep.Flush, "old")]
    [InlineData(FileStep.Rename, "old")]
    [InlineData(FileStep.Finish, "new")]
    public void AnInterruptedFileIsWhole(FileStep last, string expected)
    {
        _files.Replace("saves/game.json", "old"u8);
        // What a crash of an earlier run has left does no harm.
        File.WriteAllText(_files.PathOf("saves/game.json.new"), "half of something longer");
        _files.Stepping += (step, _) =>
        {
            if (step == last)
                throw new IOException("The power went out.");
        };

        Assert.Throws<IOException>(() => _files.Replace("saves/game.json", "new"u8));
        Assert.Equal(expected, Encoding.UTF8.GetString(_files.Read("saves/game.json")!));
        Assert.Single(Directory.GetFiles(_files.PathOf("saves")));
    }

    /// <summary>Only Windows locks a file that another program reads, so elsewhere the test locks it.</summary>
    [Fact]
    public void AFileThatAnotherProgramReadsIsReplacedOnceItIsFree()
    {
        _files.Replace("game.json", "old"u8);
        using var reader = File.OpenRead(_files.PathOf("game.json"));
        var attempts = 0;
        _files.Stepping += (step, _) =>
        {
            if (step != FileStep.Rename)
                return;
            if (++attempts == 2)
                reader.Dispose();
            else if (!OperatingSystem.IsWindows())
                throw new IOException("Another program reads it.", unchecked((int)0x80070020));
        };

        _files.Replace("game.json", "new"u8);
        Assert.Equal("new"u8, _files.Read("game.json")!);
    }

    [Fact]
    public void PrivateFilesAreForTheirUserOnly()
    {
        _files.Replace("session", "key"u8, isPrivate: true);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(_files.PathOf("session")));
    }

    [Theory]
    [InlineData("../other")]
    [InlineData("a/../../other")]
    [InlineData("/etc/other")]
    [InlineData("")]
    public void PathsStayInTheDataFolder(string path) => Assert.Throws<ArgumentException>(() => _files.Replace(path, "x"u8));

    [Fact]
    public void PreferencesOutliveTheRun()
    {
        var first = new Preferences(_files);
        first.Set("coins", 3);
        first.Set("volume", 1f);
        first.Set("name", "Ann \"A\"");
        first.Set("gone", 1);
        first.Delete("gone");
        first.Flush();

        var second = new Preferences(_files);
        Assert.Equal((3, 1f, "Ann \"A\""), (second.GetInt("coins"), second.GetFloat("volume"), second.GetString("name")));
        Assert.False(second.Has("gone"));
        // A value of another type counts as missing.
        Assert.Equal((7, 0f, "?"), (second.GetInt("volume", 7), second.GetFloat("coins"), second.GetString("coins", "?")));
        second.Set("coins", "many");
        second.Flush();
        Assert.Equal("many", new Preferences(_files).GetString("coins"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"Ints\": { \"coins\": 3")]
    [InlineData("{ \"Ints\": { \"coins\": \"three\" } }")]
    [InlineData("null")]
    [InlineData("{ \"Strings\": null }")]
    public void UnreadablePreferencesAreSetAsideAndTheRunGoesOn(string written)
    {
        _files.Replace("preferences.json", Encoding.UTF8.GetBytes(written));
        using var log = new LogCapture();
        var preferences = new Preferences(_files);
        Assert.Equal(0, preferences.GetInt("coins"));
        Assert.Single(log.Errors);

        preferences.Set("coins", 4);
        preferences.Flush();
        Assert.Equal(written, Encoding.UTF8.GetString(_files.Read("preferences.unreadable.json")!));
        Assert.Equal(4, new Preferences(_files).GetInt("coins"));
    }

    [Fact]
    public void PreferencesThatAnotherProgramHoldsAreNotLost()
    {
        var old = new Preferences(_files);
        old.Set("coins", 4);
        old.Flush();
        using var log = new LogCapture();
        var preferences = new Preferences(_files);
        using (File.Open(_files.PathOf("preferences.json"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal(0, preferences.GetInt("coins"));
        Assert.Single(log.Errors);
        Assert.Equal(4, new Preferences(_files).GetInt("coins"));

        preferences.Set("coins", 5);
        preferences.Flush();
        Assert.Contains("4", Encoding.UTF8.GetString(_files.Read("preferences.unreadable.json")!));
    }

    [Fact]
    public void PreferencesThatCannotBeWrittenAreTriedAgain()
    {
        using var log = new LogCapture();
        var preferences = new Preferences(_files);
        preferences.Set("coins", 4);
        var isFull = true;
        _files.Stepping += (_, _) =>
        {
            if (isFull)
                throw new IOException("The disk is full.");
        };
        preferences.Flush();
        Assert.Single(log.Errors);
        isFull = false;
        preferences.Flush();
        Assert.Equal(4, new Preferences(_files).GetInt("coins"));
    }
}
