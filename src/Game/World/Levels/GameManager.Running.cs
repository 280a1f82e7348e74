namespace Tidemark.Game;

// A loaded level waits for the player's first move.
public sealed partial class GameManager
{
    private bool _isAwaited;

    public bool IsLevelRunning => _currentSession is { IsRunning: true };

    /// <summary>The play begins: the HUD comes, and with it the button for a pause.</summary>
    public void RunLevel()
    {
        // Who holds the stick on his way into a level moves before it is there.
        _isAwaited = !_currentSession.IsAlive();
        if (IsLevelRunning || _isAwaited)
            return;
        _hudManager.SettingsButtonMode = SettingsScreen.Mode.Pause;
        InputActions.Player.Enable();
        _currentSession!.RunLevel();
    }

    public void StopLevel(bool isWin = false)
    {
        if (!IsLevelRunning)
            return;
        InputActions.Player.Disable();
        _currentSession!.StopLevel();
    }

    /// <summary>Offers the settings, unless the play runs and offers a pause.</summary>
    public void SetSettingsButtonState()
    {
        if (!IsLevelRunning)
            _hudManager.SettingsButtonMode = SettingsScreen.Mode.Settings;
    }
}
