namespace Tidemark.Game;

internal sealed class SettingsSample : IScreenSample
{
    public void Open() => SettingsScreen.Show(new SettingsScreen.Input(SettingsScreen.Mode.Settings));
}
