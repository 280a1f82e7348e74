using Newtonsoft.Json;

namespace Tidemark.Game.Tests;

public sealed class GameDataTests
{
    private static readonly string Key = GameDataManager.GetIdentifierFromType<Diary>();

    [Fact]
    public void ARecordOfItsOwnIsThereAgainInTheNextRun()
    {
        // Players have their oldest saves under this name.
        Assert.Equal("GameSaveData", GameDataManager.GetIdentifierFromType<GameSaveData>());

        string written;
        using (var world = new World())
        {
            Diary.Instance.Pages = 3;
            Diary.Instance.Save();
            written = world.Preferences.GetString(Key);
            Diary.Instance.Pages = 4;
            world.ReportPause(true);
            Assert.NotEqual(written, world.Preferences.GetString(Key));
        }
        using (var world = new World())
        {
            world.Preferences.Set(Key, written);
            Assert.Equal(3, Diary.Instance.Pages);
            Assert.Same(Diary.Instance, GameDataManager.Instance.GetData<Diary>(Key));
            Assert.True(GameDataManager.Instance.Remove(Key));
            Assert.False(GameDataManager.Instance.Save(Key));
            Assert.False(world.Preferences.Has(Key));
        }
    }

    [Fact]
    public void ARecordThatMakesNoSenseBeginsAnew()
    {
        using var world = new World();
        using var log = new LogCapture();
        world.Preferences.Set(Key, "{ broken");
        Assert.Equal(0, Diary.Instance.Pages);
        Assert.Single(log.Errors);
    }

    private sealed class Diary : GameDataSingleton<Diary>
    {
        [JsonProperty] public int Pages { get; set; }
    }
}
