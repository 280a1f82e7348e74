namespace Tidemark.Game;

/// <summary>An advert that waits for its handler's word.</summary>
public interface IAdsImpressionHandlerContext
{
    string Placement { get; }
    AdsImpressionHandlerResult Result { get; }

    /// <summary>Shows or skips the advert. The handler calls it exactly once.</summary>
    void SetResult(AdsImpressionHandlerResult result);
}
