namespace Tidemark.Game.Tests;

public sealed class StorageServiceTests
{
    [Fact]
    public void RecordsAreSavedAtEveryGoodMomentAndOnceInATick()
    {
        var record = new Counter();
        using (var world = new World())
        {
            StorageService.Instance.AddDataProvider("a", record, autosave: true);
            StorageService.Instance.AddDataProvider("b", record, autosave: true);
            StorageService.Instance.AddDataProvider("c", new Counter(), autosave: false);
            StorageService.Instance.SaveAll();
            Assert.Equal(0, record.Saves);

            StorageService.Instance.Run();
            world.ReportFocus(false);
            world.ReportPause(true);
            Assert.Equal(1, record.Saves);

            world.ReportPause(false);
            world.Tick();
            world.ReportPause(true);
            Assert.Equal(2, record.Saves);

            world.ReportPause(false);
            world.Clock.SkipCalendar(TimeSpan.FromSeconds(31));
            world.Run(0.1f);
            Assert.Equal(3, record.Saves);
        }
        Assert.Equal(4, record.Saves);
    }

    [Fact]
    public void OneFailureDoesNotKeepOthersFromTheirFiles()
    {
        using var world = new World();
        using var log = new LogCapture();
        var record = new Counter();
        var completed = 0;
        var service = StorageService.Instance;
        service.AddDataProvider("broken", new Counter { Fails = true }, autosave: true);
        service.AddDataProvider("sound", record, autosave: true);
        service.AutoSaveStarted += () => throw new InvalidOperationException("Oh!");
        service.AutoSaveCompleted += () => completed++;
        service.Run();
        service.SaveAll();
        Assert.Equal((1, 1), (record.Saves, completed));
        Assert.StartsWith("An error occurred while processing event AutoSaveStarted\n", log.Errors.First());

        service.RemoveDataProvider(record);
        service.SaveAll();
        Assert.Equal(1, record.Saves);
    }

    [Fact]
    public void AGameThatGoesOnIsWrittenOnlyWhenItHasChanged()
    {
        using var world = new World();
        GameSaveData.Install();
        var provider = (FileProvider<GameSaveData>)LoomGameSaveData.DataProvider!;
        var writes = 0;
        world.Files.Stepping += (step, path) => writes += step == FileStep.Finish && path == provider.Path ? 1 : 0;
        for (var coins = 1; coins <= 3; coins++)
        {
            GameSaveData.Current.SetMoney(coins / 2, "test");
            provider.SaveInBackground();
            provider.WaitForWriting();
        }
        Assert.Equal(2, writes);
    }

    private sealed class Counter : IDataProvider
    {
        public int Saves { get; private set; }
        public bool Fails { get; init; }
        public bool HasData => true;
        public bool Exists => false;

        public void Save()
        {
            if (Fails)
                throw new IOException("The disk is gone.");
            Saves++;
        }

        public void Load() { }
        public void Delete() { }
        public void Create() { }
        public void LoadOrCreate() { }
        public void Clear() { }
    }
}
