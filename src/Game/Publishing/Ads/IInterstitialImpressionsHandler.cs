namespace Tidemark.Game;

/// <summary>Decides whether an advert may interrupt the player. This edition never asks for the decision.</summary>
public interface IInterstitialImpressionsHandler
{
    void HandleInterstitialImpression(IAdsImpressionHandlerContext context);
}
