namespace Tidemark.Game;

internal sealed class MapHintSample : IScreenSample
{
    public void Open() => ResourcesHintScreen.Show(new ResourcesHintScreen.Input(ResourceType.Map, ShowStore: false));
}
