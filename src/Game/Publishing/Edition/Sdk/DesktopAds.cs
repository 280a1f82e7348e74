namespace Tidemark.Game.Edition;

/// <summary>Shows no adverts. Instead of a video the player sees a short play of our own, for the same reward.</summary>
public sealed class DesktopAds : IAdManager
{
    public event Action<string>? Clicked { add { } remove { } }

    public bool IsAdReady(string name) => TheatreScreen.IsAvailable;

    public void OpenAd(string name, AdKind kind, Action<AdResult, AdResultParameters>? closed)
    {
        if (kind == AdKind.Video && IsAdReady(name))
            TheatreScreen.Show(new TheatreScreen.Input(isWatched => Answer(isWatched ? AdResult.Success : AdResult.Failed)));
        else
            Answer(AdResult.NotReady);

        void Answer(AdResult result) => closed?.Invoke(result, new AdResultParameters { adName = name, adResult = (int)result });
    }

    public void CloseAd(string name) { }
    public void OpenYsAdWhenReady(Box place, string name) { }
}
