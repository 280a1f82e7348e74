using Tidemark.Game.Cloud;

namespace Tidemark.Game.Edition;

/// <summary>A game that nobody steers from afar.</summary>
public sealed class DesktopCore : ICoreManager
{
    public string GetChannel() => "desktop";
    public string GetPrjid() => "";

    // Videos can be watched here, so their signs may show.
    public string GetCustomSwitch(string name) => "1";

    // Seconds between two gifts. Each one stops the game, so they come seldom enough to be welcome.
    public string GetGameParameter(string name) => name is "jg" or "dxc" ? "300" : "";

    public void ShowDebugDialog()
    {
        if (!UIScreenLayout.IsOpen<ToolsPopUp>())
            ToolsPopUp.Show(new ToolsPopUp.Input());
    }

    // Without a game server there is nothing to sign in to.
    public void OpenPrivacyPolicy() => Open("privacy_title_key", GameServerSettings.Current.IsSet ? "privacy_cloud_text_key" : "privacy_text_key");
    public void OpenUserAgreementByWeb() => Open("agreement_title_key", "agreement_text_key");

    private static void Open(string titleKey, string textKey)
    {
        if (!UIScreenLayout.IsOpen<NoticeScreen>())
            NoticeScreen.Show(new NoticeScreen.Input(titleKey, textKey));
    }
}
