namespace Tidemark.Game;

// A loaded level waits until the player steers the hero, presses a button over the island or has used a screen. If he comes from another level, it begins by itself after a moment.
public sealed partial class GameManager
{
    private const float ArrivalTime = 1.5f;                 // seconds

    private bool _isAwaited;

    /// <summary>Whether the hero can walk at once: the player is past the scene in which he learns it, and the hero does not lie asleep on the beach.</summary>
    private static bool CanWalk => GameSaveData.Current is var save
        && (save.IntroWasPassed || GameSurroundings.Current.IsIntroScene && save.CurrentLocation != GameSettings.Instance.FirstScene);

    public bool IsLevelRunning => _currentSession is { IsRunning: true };

    /// <summary>The play begins: the HUD comes, and with it the button for a pause.</summary>
    public void RunLevel()
    {
        // If the player already steers while the level loads, the play begins as soon as the level is there.
        _isAwaited = !_currentSession.IsAlive();
        if (IsLevelRunning || _isAwaited)
            return;
        _hudManager.SettingsButtonMode = SettingsScreen.Mode.Pause;
        InputActions.Player.Enable();
        _currentSession!.RunLevel();
    }

    /// <summary>Begins the play a moment after the arrival, even if the player does not move: rewards, such as that of the cave he has just left, come only while the play runs.</summary>
    private void RunSoon()
    {
        if (_currentSession is not { } arrived || !CanWalk)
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

    /// <summary>Lets the button on the HUD open the settings. While the play runs, it goes on opening the pause.</summary>
    public void SetSettingsButtonState()
    {
        if (!IsLevelRunning)
            _hudManager.SettingsButtonMode = SettingsScreen.Mode.Settings;
    }
}
