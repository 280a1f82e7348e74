namespace Tidemark.Game;

internal sealed class CloudSaveAlertSample : IScreenSample
{
    public void Open() => CloudSaveAlertScreen.Show(new CloudSaveAlertScreen.Input("1.3.0.0"));
}
