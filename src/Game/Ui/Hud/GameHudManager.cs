namespace Tidemark.Game;

/// <summary>The HUD of the game. It stands in the boot scene for the whole run.</summary>
public sealed partial class GameHudManager : HudManager
{
    [Authored] private LoomButton _settingButton = null!;
    [Authored] private LoomButton _pauseButton = null!;
    [Authored] private Group _gameGroup = null!;                // hidden at times, such as in the prologue; the settings button stays
    [Authored] private Group _purse = null!;                    // the counters of the wallet
    [Authored] private SceneObject _levelProgressBar = null!;
    [Authored] private Announcer _announcer = null!;

    private bool _isSettingsButtonVisible = true;
    private SettingsScreen.Mode _settingsButtonMode;

    /// <summary>The HUD of the game; null when the loaded HUD is of another class.</summary>
    /// <inheritdoc cref="HudManager.Instance"/>
    public static new GameHudManager Instance => (HudManager.Instance as GameHudManager)!;

    /// <summary>Writes headlines across the screen.</summary>
    public Announcer Announcer => _announcer;

    /// <summary>The bar with the experience of the islands, if the HUD has one.</summary>
    public LevelProgressBar? LevelProgressBar => _levelProgressBar.GetComponentInChildren<LevelProgressBar>(includeInactive: true);

    public CurrencyControl TicketsCounter => GetCurrencyControl((int)Currency.Ticket);

    public bool IsSettingsButtonVisible
    {
        get => _isSettingsButtonVisible;
        set
        {
            _isSettingsButtonVisible = value;
            UpdateSettingsButton();
        }
    }

    /// <summary>Whether the HUD shows the settings button or, in a running level, the pause button.</summary>
    public SettingsScreen.Mode SettingsButtonMode
    {
        get => _settingsButtonMode;
        set
        {
            _settingsButtonMode = value;
            UpdateSettingsButton();
        }
    }

    public void UpdateSettingsButton()
    {
        _settingButton.SceneObject.SetActive(_isSettingsButtonVisible && _settingsButtonMode == SettingsScreen.Mode.Settings);
        _pauseButton.SceneObject.SetActive(_isSettingsButtonVisible && _settingsButtonMode == SettingsScreen.Mode.Pause);
    }

    /// <summary>Fits the HUD to a level that was just loaded.</summary>
    public void NewIslandWasLoaded(bool hideProgressBar, bool hidePurse = false)
    {
        _levelProgressBar.SetActive(!hideProgressBar);
        _purse.Alpha = hidePurse ? 0 : 1;
    }

    /// <param name="time">Seconds of the fading; 0 changes the group at once.</param>
    public void ShowGameGroup(bool show, float time = 0) => ShowGameGroup(show ? 1f : 0, time);

    /// <inheritdoc cref="ShowGameGroup(bool, float)"/>
    public void ShowGameGroup(float value, float time = 0)
    {
        World.Tweens.Kill(_gameGroup);
        if (time > 0)
            _gameGroup.FadeTo(value, time);
        else
            _gameGroup.Alpha = value;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _settingButton.OnClick += () => ShowSettings(SettingsScreen.Mode.Settings);
        _pauseButton.OnClick += () => ShowSettings(SettingsScreen.Mode.Pause);
        UpdateSettingsButton();
        FocusFrame.Ensure();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowWallet();
    }

    protected override void OnDisabled()
    {
        Follow(null);
        _wallet?.CurrencyChanged -= OnCurrencyChanged;
    }

    protected override void OnUpdate()
    {
        if (World.Input.WasPressed(Key.Escape))
            GoBack();
        AdvanceGifts();
        CatchUp();
    }

    private static void ShowSettings(SettingsScreen.Mode mode)
    {
        if (!UIScreenLayout.IsOpen<SettingsScreen>() && !UIScreenLayout.HasJustClosed)
            SettingsScreen.Show(new SettingsScreen.Input(mode));
    }
}
