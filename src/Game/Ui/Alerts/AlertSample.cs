namespace Tidemark.Game;

internal sealed class AlertSample : IScreenSample
{
    public void Open() => AlertsService.Instance.ShowMessage("", "not_enough_money_key", 0);
}
