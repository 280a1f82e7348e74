namespace Tidemark.Game;

/// <summary>Decides, before each advert that interrupts the player, whether it is shown.</summary>
public interface IInterstitialImpressionsHandler
{
    void HandleInterstitialImpression(IAdsImpressionHandlerContext context);
}
