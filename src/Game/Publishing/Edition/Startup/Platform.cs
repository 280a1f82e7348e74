namespace Tidemark.Game.Edition;

/// <summary>Short ways to some of the publisher's services.</summary>
public static class Platform
{
    public static string GetChannel() => Tessel.Current.Core.GetChannel();
    public static string GetPrjid() => Tessel.Current.Core.GetPrjid();
    public static void OpenPrivacyPolicy() => Tessel.Current.Core.OpenPrivacyPolicy();
    public static void OpenUserAgreementByWeb() => Tessel.Current.Core.OpenUserAgreementByWeb();

    /// <summary>Whether the publisher has an exit dialog of his own.</summary>
    public static bool IsSupportExit() => Tessel.Current.Pay.IsSupportExit();

    public static void OpenExitGame() => Tessel.Current.Pay.OpenExitGame();
    public static void ApplicationExit() => Tessel.Current.Tool.ApplicationExit();
}
