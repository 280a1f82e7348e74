namespace Tidemark.Game.Edition;

internal sealed class NoticeSample : IScreenSample
{
    public void Open() => NoticeScreen.Show(new NoticeScreen.Input("privacy_title_key", "privacy_text_key"));
}
