namespace Tidemark.Game;

internal sealed class IslandMapGoSample : IScreenSample
{
    public void Open() => IslandMapGoScreen.Show(callback: null);
}
