namespace Tidemark.Game;

/// <inheritdoc cref="IAdsImpressionResult"/>
public sealed class AdsImpressionResult : IAdsImpressionResult
{
    /// <summary>For a request that ended without a watched advert.</summary>
    public AdsImpressionResult(AdsImpressionResultCode code) => ResultCode = code;

    /// <summary>For an advert that was shown. The player may have closed it before its end.</summary>
    public AdsImpressionResult(bool isWatched) => (ResultCode, IsWatched) = (AdsImpressionResultCode.Ok, isWatched);

    public AdsImpressionResultCode ResultCode { get; }
    public bool IsWatched { get; }

    public override string ToString() => $"AdsImpressionResult: ResultCode = {ResultCode}, IsWatched = {IsWatched}";
}
