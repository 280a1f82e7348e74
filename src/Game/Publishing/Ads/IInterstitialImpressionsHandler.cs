namespace Tidemark.Game;

/// <summary>Steps in before an advert interrupts the player.</summary>
public interface IInterstitialImpressionsHandler
{
    void HandleInterstitialImpression(IAdsImpressionHandlerContext context);
}
