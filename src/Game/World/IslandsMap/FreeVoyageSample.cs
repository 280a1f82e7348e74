namespace Tidemark.Game;

internal sealed class FreeVoyageSample : IScreenSample
{
    public void Open()
    {
        GameSaveData.Current.HollowStoryWasShown = true;
        IslandMapGoScreen.Show(callback: null);
    }
}
