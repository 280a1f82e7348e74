namespace Tidemark.Game;

// When a level has loaded, the play does not begin at once. It begins with the player's first step, or by itself after a moment.
public sealed partial class GameManager
{
    private const float ArrivalTime = 1.5f;                 // seconds

    private bool _isAwaited;

    /// <summary>Whether the play may begin by itself. In the first scene, and while the hero lies asleep on the beach, it waits for the player.</summary>
    private static bool BeginsByItself => GameSaveData.Current is var save
        && (save.IntroWasPassed || GameSurroundings.Current.IsIntroScene && save.CurrentLocation != GameSettings.Instance.FirstScene);

    public bool IsLevelRunning => _currentSession is { IsRunning: true };

    /// <summary>Begins the play, or lets it begin when the level is loaded.</summary>
    public void RunLevel()
    {
        _isAwaited = !_currentSession.IsAlive();
        if (IsLevelRunning || _isAwaited)
            return;
        _hudManager.SettingsButtonMode = SettingsScreen.Mode.Pause;
        InputActions.Player.Enable();
        _currentSession!.RunLevel();
    }

    /// <summary>Begins the play a moment after the arrival, even if the player does nothing: his rewards come only while the play runs.</summary>
    private void RunSoon()
    {
        if (_currentSession is not { } arrived || !BeginsByItself)
            return;
        StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            yield return Wait.Seconds(ArrivalTime);
            // A page with a part of the story may open first.
            yield return Wait.Until(() => _currentSession != arrived || Eye.IsFree(Attention.Screen));
            if (_currentSession == arrived)
                RunLevel();
        }
    }

    public void StopLevel(bool isWin = false)
    {
        if (!IsLevelRunning)
            return;
        InputActions.Player.Disable();
        _currentSession!.StopLevel();
    }

    /// <summary>Lets the button on the HUD open the settings, unless the play runs: then it opens the pause.</summary>
    public void SetSettingsButtonState()
    {
        if (!IsLevelRunning)
            _hudManager.SettingsButtonMode = SettingsScreen.Mode.Settings;
    }
}
