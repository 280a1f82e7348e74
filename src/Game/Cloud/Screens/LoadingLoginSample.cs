namespace Tidemark.Game;

internal sealed class LoadingLoginSample : IScreenSample
{
    public void Open() => LoadingLoginScreen.Show();
}
