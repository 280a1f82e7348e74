namespace Tidemark.Game;

internal sealed class RevivePlayerSample : IScreenSample
{
    public void Open() => RevivePlayerScreen.Show(new RevivePlayerScreen.Parameters(60));
}
