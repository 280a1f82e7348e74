namespace Tidemark.Game;

internal sealed class IslandsMapSample : IScreenSample
{
    public void Open()
    {
        GameSaveData.Current.CurrentLocation = GameSaveData.LevelName;      // where the ship lies
        IslandsMapScreen.Show(callback: null);
    }
}
