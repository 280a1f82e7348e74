namespace Tidemark.Game.Edition;

/// <summary>The publisher's adverts, by the names under which he keeps them.</summary>
public interface IAdManager
{
    /// <summary>Raised when the player has touched an advert, with its name.</summary>
    event Action<string>? Clicked;

    /// <summary>Whether this advert could be shown at once.</summary>
    bool IsAdReady(string name);

    /// <summary>Shows an advert. The result comes exactly once, when it has closed or could not be shown.</summary>
    void OpenAd(string name, AdKind kind, Action<AdResult, AdResultParameters>? closed);

    void CloseAd(string name);

    /// <summary>Draws an advert into a part of the screen as soon as the advert is ready.</summary>
    void OpenYsAdWhenReady(Box place, string name);
}
