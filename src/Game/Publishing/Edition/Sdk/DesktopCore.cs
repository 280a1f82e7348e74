namespace Tidemark.Game.Edition;

/// <summary>A game that nobody steers from afar.</summary>
public sealed class DesktopCore : ICoreManager
{
    public string GetChannel() => "desktop";
    public string GetPrjid() => "";

    // Videos can be watched here, so their signs may show.
    public string GetCustomSwitch(string name) => "1";

    public string GetGameParameter(string name) => "";
    public void OpenPrivacyPolicy() => Open("privacy_title_key", "privacy_text_key");
    public void OpenUserAgreementByWeb() => Open("agreement_title_key", "agreement_text_key");

    private static void Open(string titleKey, string textKey)
    {
        if (!UIScreenLayout.IsOpen<NoticeScreen>())
            NoticeScreen.Show(new NoticeScreen.Input(titleKey, textKey));
    }
}
