namespace Tidemark.Game;

internal sealed class SocialLoginSample : IScreenSample
{
    public void Open() => SocialLoginScreen.Show();
}
