namespace Tidemark.Game;

/// <summary>Says whether an advert may interrupt the player now.</summary>
public interface IInterstitialAdsFilter
{
    bool IsInterstitialAllowed(string placement);
}
