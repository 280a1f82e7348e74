namespace Tidemark.Game;

/// <summary>The settings, and in a running level the pause.</summary>
public sealed class SettingsScreen : PopupScreen<SettingsScreen, SettingsScreen.Input, object>
{
    [Authored] private LocalizedTextModule _title = null!;

    private Input _parameters = new();

    public enum Mode
    {
        Settings = 0,
        Pause = 1,
    }

    public sealed record Input(Mode Mode = Mode.Settings);

    protected override bool PausesGame => _parameters.Mode == Mode.Pause;

    protected override void OnLoaded(Input parameters)
    {
        _parameters = parameters;
        _title.Key = parameters.Mode == Mode.Pause ? "pause_key" : "settings_key";
        base.OnLoaded(parameters);
    }
}
