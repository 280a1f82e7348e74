namespace Tidemark.Game;

/// <summary>An advert that waits for the decision of its handler.</summary>
public interface IAdsImpressionHandlerContext
{
    string Placement { get; }
    AdsImpressionHandlerResult Result { get; }

    /// <summary>Shows or skips the advert. The handler must call this once.</summary>
    void SetResult(AdsImpressionHandlerResult result);
}
