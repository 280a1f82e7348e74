namespace Tidemark.Game;

/// <summary>Stands in for the pages of the publisher's kit. On a desktop there are none.</summary>
public sealed class DesktopZephkitPages : IZephkitPages
{
    public bool WasRateAppShown => false;
    public bool? IsConsentApplicable => false;
    public bool HasSupport => false;
    public string PrivacyPolicyLink => "";

    public void ShowRateApp() { }
    public void ShowCustomRateApp(int rating) { }
    public void RevokeConsent() { }
    public void OpenSupport() { }
    public void OpenStorePage() { }
}
