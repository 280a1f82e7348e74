namespace Tidemark.Game;

internal sealed class TalkSample : IScreenSample
{
    public void Open()
    {
        World.Current.LoadScene("SampleTalk");
        Message.Create(null, "loading_tip_fight_key").CompleteAnimation();
        GameHudManager.Instance.Announcer.Show(LocalizationService.Instance.GetLocalizedString("enemy_defeated_key"), 0);
    }
}
