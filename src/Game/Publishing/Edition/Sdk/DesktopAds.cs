namespace Tidemark.Game.Edition;

/// <summary>No adverts: nothing is ready, nothing interrupts the player and no strip covers his screen.</summary>
public sealed class DesktopAds : IAdManager
{
    public event Action<string>? Clicked { add { } remove { } }

    public bool IsAdReady(string name) => false;

    public void OpenAd(string name, AdKind kind, Action<AdResult, AdResultParameters>? closed) =>
        closed?.Invoke(AdResult.NotReady, new AdResultParameters { adName = name, adResult = (int)AdResult.NotReady });

    public void CloseAd(string name) { }
    public void OpenYsAdWhenReady(Box place, string name) { }
}
