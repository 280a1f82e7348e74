namespace Tidemark.Game;

/// <inheritdoc cref="IAdsImpressionHandlerContext"/>
internal sealed class AdsImpressionHandlerContext(
    string placement,
    Action<IAdsImpressionResult>? callback,
    Action<string, Action<IAdsImpressionResult>?> show,
    Action<string, Action<IAdsImpressionResult>?> skip) : IAdsImpressionHandlerContext
{
    private bool _isDecided;

    public string Placement => placement;
    public AdsImpressionHandlerResult Result => AdsImpressionHandlerResult.Show;

    public void SetResult(AdsImpressionHandlerResult result)
    {
        if (_isDecided)
            return;
        _isDecided = true;
        (result == AdsImpressionHandlerResult.Show ? show : skip)(placement, callback);
    }
}
