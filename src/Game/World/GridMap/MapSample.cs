namespace Tidemark.Game;

internal sealed class MapSample : IScreenSample
{
    public void Open() => MapScreen.Show(callback: null);
}
