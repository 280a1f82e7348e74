namespace Tidemark.Game;

internal sealed class IslandsMapSample : IScreenSample
{
    public void Open() => IslandsMapScreen.Show(callback: null);
}
