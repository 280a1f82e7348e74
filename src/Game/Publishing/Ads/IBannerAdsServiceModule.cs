namespace Tidemark.Game;

/// <summary>Shows a strip on the edge of the screen.</summary>
public interface IBannerAdsServiceModule
{
    void ShowBanner();
    void HideBanner();
}
