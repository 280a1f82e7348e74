namespace Tidemark.Game;

internal sealed class IslandsMapSample : IScreenSample
{
    private const int Done = 4;

    public void Open()
    {
        var (save, islands) = (GameSaveData.Current, GameSettings.Instance.IslandMapContainers);
        for (var i = 0; i < Done; i++)
            save.IslandWasCompleted(islands[i].LevelName);
        save.ClearLastCompletedIsland();
        save.CurrentLocation = islands[Done].LevelName;         // where the ship lies
        save.SetIslandProgressValue(save.CurrentLocation, 37);
        IslandsMapScreen.Show(callback: null);
    }
}
