namespace Tidemark.Game;

internal sealed class GoldHintSample : IScreenSample
{
    public void Open() => ResourcesHintScreen.Show(new ResourcesHintScreen.Input(ResourceType.Gold, ShowStore: true));
}
