using Tidemark.Game.Cloud;

namespace Tidemark.Game.Edition;

/// <summary>Stands in for the publisher's service on a desktop computer. No server sends settings here, so they are fixed.</summary>
public sealed class DesktopCore : ICoreManager
{
    public string GetChannel() => "desktop";
    public string GetPrjid() => "";

    // The game asks for one switch only: whether buttons may show the video sign. "1" means yes.
    public string GetCustomSwitch(string name) => "1";

    // Seconds between two gifts that come up by themselves. Each of them stops the game, so they must be rare.
    public string GetGameParameter(string name) => name is "jg" or "dxc" ? "300" : "";

    public void ShowDebugDialog()
    {
        if (!UIScreenLayout.IsOpen<ToolsPopUp>())
            ToolsPopUp.Show(new ToolsPopUp.Input());
    }

    // The text speaks of signing in only if there is a game server.
    public void OpenPrivacyPolicy() => Open("privacy_title_key", GameServerSettings.Current.IsSet ? "privacy_cloud_text_key" : "privacy_text_key");
    public void OpenUserAgreementByWeb() => Open("agreement_title_key", "agreement_text_key");

    private static void Open(string titleKey, string textKey)
    {
        if (!UIScreenLayout.IsOpen<NoticeScreen>())
            NoticeScreen.Show(new NoticeScreen.Input(titleKey, textKey));
    }
}
