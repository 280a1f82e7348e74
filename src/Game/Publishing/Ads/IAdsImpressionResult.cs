namespace Tidemark.Game;

/// <summary>How a request for an advert ended.</summary>
public interface IAdsImpressionResult
{
    AdsImpressionResultCode ResultCode { get; }

    /// <summary>Whether a video was watched to its end.</summary>
    bool IsWatched { get; }
}
