namespace Tidemark.Game;

internal sealed class VavazovoSample : IScreenSample
{
    public void Open() => VavazovoScreen.ShowFor(GameSettings.Instance.IslandMapContainers[0].LevelName);
}
