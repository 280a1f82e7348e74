namespace Tidemark.Game;

internal sealed class WaitingSample : IScreenSample
{
    public void Open() => AlertsService.Instance.ShowLoadingIndicator("", "loading_key");
}
