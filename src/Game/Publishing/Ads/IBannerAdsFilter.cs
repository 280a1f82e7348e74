namespace Tidemark.Game;

/// <summary>Says whether a banner may stand on the screen now.</summary>
public interface IBannerAdsFilter
{
    bool IsBannerAllowed();
}
