namespace Tidemark.Game;

internal sealed class SpareWidgetsSample : IScreenSample
{
    public void Open() => SpareWidgetsScreen.Show();
}
