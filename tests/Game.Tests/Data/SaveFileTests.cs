using System.Text;

namespace Tidemark.Game.Tests;

public sealed class SaveFileTests : IDisposable
{
    private const string SaveFile = "gamesave.json";
    private const string BackupFile = "gamesave.bak.json";
    private const string UnreadableFile = "gamesave.unreadable.json";

    private readonly string _folder = Directory.CreateTempSubdirectory("tidemark-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void WhereverTheGameEndsWhileItSavesTheNextStartFindsAWholeSave()
    {
        var ended = 0;
        for (var isThrough = false; !isThrough; ended++)
        {
            var folder = Path.Combine(_folder, ended.ToString());
            isThrough = SavingProcess.Run(folder, ended);
            // The new one is whole before it takes the place of the old one.
            var isWritten = isThrough || !File.Exists(Path.Combine(folder, SaveFile));

            using var log = new LogCapture();
            using var world = new World(platform: new Platform { DataFolder = folder });
            GameSaveData.Install();
            var amount = GameSaveData.Current.GetMoney();
            Assert.InRange(amount, isWritten ? SavingProcess.LastAmount : SavingProcess.LastAmount - 1, SavingProcess.LastAmount);
            Assert.Equal(amount, GameSaveData.Current.GetResource("Sawmill", ResourceType.Wood));
            Assert.Empty(log.Errors);
        }
        Assert.True(ended > 6, "A save has more steps than that.");
    }

    public static TheoryData<string, byte[]> Damages => new()
    {
        { "empty", [] },
        { "a text", Encoding.UTF8.GetBytes("""{ "music": 1 }""") },
        { "nothing but zeros", new byte[5000] },
        { "noise", [.. Enumerable.Range(0, 5000).Select(i => (byte)(i * i >> 3))] },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void AFileThatMakesNoSenseIsSetAsideAndTheBackupGoesOn(string what, byte[] content)
    {
        SaveTwice();
        Damage(SaveFile, _ => content);
        AssertBackupGoesOn(what, content);
    }

    [Fact]
    public void HalfAFileIsSetAsideAndTheBackupGoesOn()
    {
        SaveTwice();
        AssertBackupGoesOn("half", Damage(SaveFile, whole => whole[..(whole.Length / 2)]));
    }

    [Fact]
    public void WithoutAnyReadableFileANewGameBeginsAndTheOldFilesStay()
    {
        SaveTwice();
        var first = Damage(SaveFile, whole => whole[..100]);
        var second = Damage(BackupFile, whole => whole[..200]);
        using var log = new LogCapture();
        using var world = Start();
        Assert.True(GameSaveData.Current.IsFirstLaunch);
        Assert.Contains("Failed to load file 'gamesave.json'. Create new instead.", log.Errors);
        Assert.True(StorageService.Instance.TakeNewsOfLoss());
        Assert.False(StorageService.Instance.TakeNewsOfLoss());

        Assert.True(GameSaveData.SaveSafely());
        Assert.Equal(first, world.Files.Read(UnreadableFile));
        Assert.Equal(second, world.Files.Read("gamesave.bak.unreadable.json"));
    }

    [Fact]
    public void EveryUnreadableFileIsKept()
    {
        for (var round = 1; round <= 3; round++)
        {
            SaveTwice();
            Damage(SaveFile, _ => [(byte)round]);
        }
        SaveTwice();
        Assert.Equal([1, 2, 3], new[] { "", "-2", "-3" }.Select(number => Assert.Single(File.ReadAllBytes(Path.Combine(_folder, $"gamesave.unreadable{number}.json")))));
    }

    [Fact]
    public void OneFlippedBitAnywhereLosesNothing()
    {
        SaveTwice();
        var whole = File.ReadAllBytes(Path.Combine(_folder, SaveFile));
        using var log = new LogCapture();
        for (var place = 0; place < whole.Length; place += 7)
        {
            Damage(SaveFile, _ => [.. whole[..place], (byte)(whole[place] ^ 1 << place % 8), .. whole[(place + 1)..]]);
            using (Start())
                Assert.InRange(GameSaveData.Current.GetMoney(), 1, 2);
            File.WriteAllBytes(Path.Combine(_folder, BackupFile), whole);
        }
    }

    [Fact]
    public void AFileOfAnEarlierVersionHasNoChecksum()
    {
        SaveTwice();
        Damage(SaveFile, whole => whole[..BitConverter.ToInt32(whole)]);
        using var log = new LogCapture();
        using (Start())
            Assert.Equal(2, GameSaveData.Current.GetMoney());
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void TheSaveOfANewerGameIsKeptWholeOnceBeforeThisOneWrites()
    {
        var newer = Newtonsoft.Json.Linq.JObject.Parse("""{"DataVersion":9,"PlayerName":"Ada","NewInNine":{"a":[1]}}""");
        using (var stream = File.Create(Path.Combine(_folder, SaveFile)))
            new StandardBsonSerializer().Serialize(stream, newer);
        var written = File.ReadAllBytes(Path.Combine(_folder, SaveFile));
        for (var start = 1; start <= 3; start++)
        {
            using var world = Start();
            GameSaveData.Current.SetMoney(start, "test");
            Assert.True(GameSaveData.SaveSafely());
            Assert.Equal("Ada", GameSaveData.Current.PlayerName);
        }
        Assert.Equal(written, File.ReadAllBytes(Assert.Single(Directory.GetFiles(_folder, "gamesave.newer*"))));
    }

    [Fact]
    public void AFullDiskCostsNothingButTheNewestSaveAndThePlayerIsTold()
    {
        SaveTwice();
        using (var world = Start())
        {
            var isFull = true;
            world.Files.Stepping += (step, _) =>
            {
                if (isFull && step == FileStep.Flush)
                    throw new IOException("No space left on device");
            };
            var news = new List<bool>();
            StorageService.Instance.FailingChanged += () => news.Add(StorageService.Instance.IsFailing);
            GameSaveData.Current.SetMoney(3, "test");
            Assert.False(GameSaveData.SaveSafely());
            Assert.False(GameSaveData.SaveSafely());
            isFull = false;
            GameSaveData.Current.SetMoney(2, "test");
            SaveInBackground(world);
            isFull = true;
            GameSaveData.Current.SetMoney(4, "test");
            SaveInBackground(world);
            Assert.Equal([true, false, true], news);
        }
        using (Start())
            Assert.Equal(2, GameSaveData.Current.GetMoney());
    }

    [Fact]
    public void TheSaveOfTheFirstVersionsMovesIntoItsFile()
    {
        using var world = new World(platform: new Platform { DataFolder = _folder });
        world.Preferences.Set("GameSaveData", """{"DataVersion":7,"PlayerName":"Ada"}""");

        // While the disk refuses, the old save is all there is.
        var isFull = true;
        world.Files.Stepping += (_, path) =>
        {
            if (isFull && path.StartsWith("gamesave", StringComparison.Ordinal))
                throw new IOException("No space left on device");
        };
        GameSaveData.Install();
        Assert.Equal("Ada", GameSaveData.Current.PlayerName);
        Assert.True(world.Preferences.Has("GameSaveData"));

        isFull = false;
        Assert.True(GameSaveData.SaveSafely());
        Assert.False(world.Preferences.Has("GameSaveData"));
        Assert.True(world.Files.Exists(SaveFile));
    }

    [Theory]
    [InlineData("{ broken")]
    [InlineData("null")]
    public void AnOldSaveThatMakesNoSenseStaysWhereItIs(string text)
    {
        SaveTwice();
        using var world = new World(platform: new Platform { DataFolder = _folder });
        world.Preferences.Set("GameSaveData", text);
        GameSaveData.Install();
        Assert.Equal(2, GameSaveData.Current.GetMoney());
        Assert.Equal(text, world.Preferences.GetString("GameSaveData"));
    }

    [Fact]
    public void ADeletedSaveIsNotWrittenAgain()
    {
        SaveTwice();
        using (var world = Start())
        {
            StorageService.Instance.Run();
            LoomGameSaveData.DeleteAndCloseApplication();
            GameSaveData.SaveSafely();
            world.ReportFocus(false);
        }
        Assert.Empty(Directory.GetFiles(_folder, "gamesave*"));
    }

    [Fact]
    public void AnotherSaveCanTakeThePlaceOfThePresentOne()
    {
        SaveTwice();
        using (var world = Start())
        {
            var installed = new GameSaveData();
            installed.SetMoney(80, "test");
            // The disk is full at first, and the present one goes on.
            world.Files.Stepping += Refuse;
            Assert.False(GameSaveData.InstallForNextStart(installed));
            world.Files.Stepping -= Refuse;
            GameSaveData.Current.SetMoney(3, "test");
            Assert.True(GameSaveData.SaveSafely());
            GameSaveData.InstallAndCloseApplication(installed);
            Assert.Equal(3, GameSaveData.Current.GetMoney());
            GameSaveData.SaveSafely();
        }
        using (Start())
            Assert.Equal(80, GameSaveData.Current.GetMoney());

        static void Refuse(FileStep step, string path) => throw new IOException("There is no room.");
    }

    [Fact]
    public void ADiskWithRoomForOneMoreRecordIsNotFull()
    {
        SaveTwice();
        using (var world = Start())
        {
            var files = 0;
            world.Files.Stepping += (step, _) => files = step == FileStep.Flush ? files + 1 : files;
            GameSaveData.Current.SetMoney(3, "test");
            Assert.True(GameSaveData.SaveSafely());
            Assert.Equal(1, files);
            // A file that another program holds cannot be moved. It must not be lost for that.
            world.Files.Stepping += (step, path) =>
            {
                if (step == FileStep.Rename && path == BackupFile)
                    throw new IOException("The file is used by another process.");
            };
            GameSaveData.Current.SetMoney(4, "test");
            Assert.False(GameSaveData.SaveSafely());
        }
        using (Start())
            Assert.Equal(3, GameSaveData.Current.GetMoney());
    }

    private static void SaveInBackground(World world)
    {
        var provider = (FileProvider<GameSaveData>)LoomGameSaveData.DataProvider!;
        provider.SaveInBackground();
        provider.WaitForWriting();
        world.Tick();
    }

    private World Start()
    {
        var world = new World(platform: new Platform { DataFolder = _folder });
        GameSaveData.Install();
        return world;
    }

    /// <summary>Saves twice, so that the backup has one coin and the save has two.</summary>
    private void SaveTwice()
    {
        using var world = Start();
        for (var coins = 1; coins <= 2; coins++)
        {
            GameSaveData.Current.SetMoney(coins, "test");
            GameSaveData.SaveSafely();
        }
    }

    private byte[] Damage(string file, Func<byte[], byte[]> damage)
    {
        var path = Path.Combine(_folder, file);
        var content = damage(File.ReadAllBytes(path));
        File.WriteAllBytes(path, content);
        return content;
    }

    private void AssertBackupGoesOn(string what, byte[] content)
    {
        using (var log = new LogCapture())
        using (var world = Start())
        {
            Assert.True(GameSaveData.Current.GetMoney() == 1, $"The backup should have taken the place of {what}.");
            Assert.Single(log.Errors);
            GameSaveData.SaveSafely();
            Assert.Equal(content, world.Files.Read(UnreadableFile));
        }
        // The good backup was left alone, in case the new file suffers too.
        Damage(SaveFile, _ => []);
        using (Start())
            Assert.Equal(1, GameSaveData.Current.GetMoney());
    }
}
