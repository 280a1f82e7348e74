namespace Tidemark.Game;

internal sealed class WelcomeBackSample : IScreenSample
{
    public void Open() => WelcomeBackScreen.Show(new WelcomeBackScreen.Parameters([new(ResourceType.Wood, 100), new(ResourceType.Stone, 50), new(ResourceType.Fish, 12)]));
}
