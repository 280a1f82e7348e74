namespace Tidemark.Game;

internal sealed class TalkSample : IScreenSample
{
    public void Open()
    {
        World.Current.LoadScene("SampleTalk");
        var message = Message.Create(null, "loading_tip_fight_key");
        message.CompleteAnimation();
        message.Transform.LocalPosition = new System.Numerics.Vector3(0, -260, 0);
        GameHudManager.Instance.Announcer.Show(LocalizationService.Instance.GetLocalizedString("enemy_defeated_key"), 0);
    }
}
