namespace Tidemark.Game;

internal sealed class ScrollHintSample : IScreenSample
{
    public void Open() => ResourcesHintScreen.Show(new ResourcesHintScreen.Input(ResourceType.Scroll, ShowStore: true));
}
