namespace Tidemark.Game;

/// <summary>Shows a banner: an advert in a strip at the edge of the screen.</summary>
public interface IBannerAdsServiceModule
{
    void ShowBanner();
    void HideBanner();
}
