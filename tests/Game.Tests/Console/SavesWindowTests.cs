namespace Tidemark.Game.Tests;

public sealed class SavesWindowTests
{
    [Fact]
    public void AnotherSaveIsThereAfterTheNextStart()
    {
        using var developer = new Developer();
        developer.Save.SetMoney(7777, "test");
        developer.PressHotKey();
        developer.Strike(Key.PageDown);
        developer.World.Run(1);
        developer.Choose("Saves", "BeforeTheShip");
        developer.Press("Saves", "Do");
        Assert.False(((HeadlessWindow)developer.World.Platform.Window).HasQuit);
        developer.Press("Saves", "Really?");
        Assert.True(((HeadlessWindow)developer.World.Platform.Window).HasQuit);
        developer.Level.Restart();
        Assert.Equal("Build_Ship", developer.Save.CurrentTutorial);
    }

    [Fact]
    public void ThePresentSaveGoesOnlyWhenOneIsSure()
    {
        using var developer = new Developer();
        var stranger = Path.Combine(developer.World.Files.DataFolder, "notes.txt");
        File.WriteAllText(stranger, "Mine");
        developer.Save.SetMoney(7777, "test");
        developer.PressHotKey();
        developer.Strike(Key.PageDown);
        developer.World.Run(1);
        developer.Press("Saves", "Copy current save");
        Assert.Contains("7777", developer.World.Platform.Window.Clipboard, StringComparison.Ordinal);
        developer.Choose("Saves", "Delete current save");
        developer.Press("Saves", "Do");
        developer.Press("Saves", "Really?");
        developer.Level.Restart();
        Assert.Equal(GameSettings.Instance.StartingMoney, developer.Save.GetMoney());
        Assert.Equal("Mine", File.ReadAllText(stranger));
    }

    [Fact]
    public void EverySaveThatComesWithTheGameCanBePlayed()
    {
        using var world = TestWorld.Create();
        var saves = EmbeddedSavesRepository.GetAllLevels().ToList();
        Assert.NotEmpty(saves);
        Assert.All(saves, path => Assert.NotNull(new StandardJsonSerializer().Deserialize<GameSaveData>(new MemoryStream(EmbeddedSavesRepository.Read(path)!))));
    }

    [Fact]
    public void ASaveThatMakesNoSenseChangesNothing()
    {
        using var world = TestWorld.Create(GameContent.With(("Broken.json", "{ \"_xp\": \"many")));
        TestWorld.BeginSave().SetMoney(5, "test");
        using var log = new LogCapture();
        SavesConsoleWindow.Install("Saves/Broken");
        SavesConsoleWindow.Install("Saves/Missing");
        Assert.Equal(2, log.Errors.Count());
        Assert.False(((HeadlessWindow)world.Platform.Window).HasQuit);
        Assert.Equal(5, GameSaveData.Current.GetMoney());
    }
}
