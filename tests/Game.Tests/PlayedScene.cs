namespace Tidemark.Game.Tests;

/// <summary>A scene that the test writes itself, made of the game's own prefabs. The game is not started around it, so it loads at once.</summary>
internal abstract class PlayedScene : PlayedWorld
{
    /// <param name="save">The save of an earlier visit.</param>
    protected PlayedScene(ContentLibrary content, GameSaveData? save = null, DateTime? now = null)
    {
        World = TestWorld.Create(content, now);
        TestWorld.BeginSave(save);
        LocalizationService.Instance.Run();
    }

    public Scene Scene { get; protected init; } = null!;

    /// <summary>The component at a path of the scene.</summary>
    public T Get<T>(string path) where T : class => Scene.Find(path)!.GetComponent<T>()!;

    /// <summary>Ends the visit; the save goes on.</summary>
    public GameSaveData Leave()
    {
        var save = Save;
        Dispose();
        return save;
    }
}
