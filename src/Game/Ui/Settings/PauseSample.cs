namespace Tidemark.Game;

internal sealed class PauseSample : IScreenSample
{
    public void Open() => SettingsScreen.Show(new SettingsScreen.Input(SettingsScreen.Mode.Pause));
}
