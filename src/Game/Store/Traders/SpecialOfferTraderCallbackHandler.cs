namespace Tidemark.Game;

/// <summary>Somebody with something to sell, as his button knows him.</summary>
public interface SpecialOfferTraderCallbackHandler
{
    /// <summary>The player wants to see it.</summary>
    void ShowSpecialOffer();
}
