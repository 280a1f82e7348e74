namespace Tidemark.Game;

internal sealed class SaveSelectionWarningSample : IScreenSample
{
    public void Open() => SaveSelectionWarningScreen.Show();
}
