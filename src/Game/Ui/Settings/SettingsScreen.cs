using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>The settings, and in a running level the pause.</summary>
public sealed partial class SettingsScreen : SystemScreen<SettingsScreen, SettingsScreen.Input>
{
    [Authored] private LocalizedTextModule _title = null!;
    [Authored] private LoomToggle _bgmToggle = null!;
    [Authored] private LoomToggle _sfxToggle = null!;
    [Authored] private LoomToggle _hapticToggle = null!;
    [Authored] private Text _version = null!;
    [Authored] private Text _contentUs = null!;                 // how players reach us

    private Input _params = new();

    public enum Mode
    {
        Settings = 0,
        Pause = 1,
    }

    public sealed record Input(Mode Mode = Mode.Settings);

    public static bool IsIapEnabled => ZephkitApp.purchasesEnabled;
    public static bool IsGdprApplicable => Zephkit.Current.Pages.IsConsentApplicable == true;

    protected override bool PausesGame => _params.Mode == Mode.Pause;

    protected override void OnLoaded(Input? parameters)
    {
        _params = parameters ?? new Input();
        _title.Key = PausesGame ? "pause_key" : "settings_key";
        _version.Value = BuildInfo.FormatedVersion;
        _contentUs.Value = GameConfigs.channelConfig.contact_us;
        InitSwitches();
        InitLinks();
        InitAccount();
        base.OnLoaded(_params);
    }

    private void InitSwitches()
    {
        var (audio, haptics) = (AudioService.Instance, HapticService.Instance);
        // The saved values are shown before anybody listens, so that only the player's own changes are passed on.
        _bgmToggle.InitWith(!audio.MuteMusic);
        _sfxToggle.InitWith(!audio.MuteSfx);
        _hapticToggle.InitWith(haptics.IsEnabled);
        _bgmToggle.OnValueChanged += isOn =>
        {
            audio.MuteMusic = !isOn;
            LoomGameSaveData.Instance?.MuteMusic = !isOn;
        };
        _sfxToggle.OnValueChanged += isOn =>
        {
            audio.MuteSfx = !isOn;
            LoomGameSaveData.Instance?.MuteSfx = !isOn;
        };
        _hapticToggle.OnValueChanged += isOn =>
        {
            haptics.IsEnabled = isOn;
            LoomGameSaveData.Instance?.IsHapticEnabled = isOn;
        };
    }
}
