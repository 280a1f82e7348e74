namespace Tidemark.Game;

/// <inheritdoc cref="IAdsImpressionResult"/>
public sealed class AdsImpressionResult : IAdsImpressionResult
{
    /// <summary>An advert that was not watched.</summary>
    public AdsImpressionResult(AdsImpressionResultCode code) => ResultCode = code;

    /// <summary>An advert that was shown.</summary>
    public AdsImpressionResult(bool isWatched) => (ResultCode, IsWatched) = (AdsImpressionResultCode.Ok, isWatched);

    public AdsImpressionResultCode ResultCode { get; }
    public bool IsWatched { get; }

    public override string ToString() => $"AdsImpressionResult: ResultCode = {ResultCode}, IsWatched = {IsWatched}";
}
