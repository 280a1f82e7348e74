namespace Tidemark.Game;

// Loads one level at a time. A change to another level waits until an earlier change is over.
public sealed partial class GameManager
{
    private AddressableSceneHandle? _levelSceneHandle;
    private GameSession? _currentSession;
    private Task _lastChange = Task.CompletedTask;

    /// <summary>The scene of the level. Setting it loads nothing yet; call <see cref="RestartLevel"/> for that.</summary>
    public string CurrentLevelName
    {
        get => GameSaveData.Current.CurrentLocation;
        set
        {
            GameSaveData.Current.CurrentLocation = value;
            MissionsManager.Instance?.SendLeftRewards();
        }
    }

    /// <summary>Saves the game, and loads the level that <see cref="CurrentLevelName"/> names.</summary>
    public void RestartLevel(bool showTransition)
    {
        GameSaveData.SaveSafely();
        ReloadLevel(showTransition, SetSettingsButtonState);
    }

    /// <param name="callback">Called when the change is over, however it went.</param>
    public void ReloadLevel(bool showTransition, Action? callback = null)
    {
        var change = ReloadLevelAsync(showTransition, AppCancellationTokenSource.GlobalToken);
        (callback is null ? change : change.ContinueInContextWith(_ => callback())).ApplyExceptionLogger();
    }

    /// <summary>Leaves the present level, and loads the one that <see cref="CurrentLevelName"/> names.</summary>
    public Task ReloadLevelAsync(bool showTransition, CancellationToken token) => _lastChange = Change(_lastChange, showTransition, token);

    /// <summary>Restarts the game with another save, for example with one from the cloud. Cover the screen first, or the player sees the island vanish.</summary>
    /// <returns>False when the disk does not take the save.</returns>
    public static bool ReapplyGameSaveAndRestartLevel(GameSaveData save)
    {
        SavedPurchases.Carry(GameSaveData.Current, save);
        // The publisher's kit must know of a paid premium before the save is replaced: if it did not, the next start would take the premium away.
        if (save.ZephkitIsPremium)
            Zephkit.Current.Core.GrantPremium();
        if (!GameSaveData.InstallForNextStart(save))
            return false;
        if (save.IsRateAppShown)
            Zephkit.Current.Pages.ShowCustomRateApp(0);
        return GameStart.HasNewSave = true;
    }

    /// <exception cref="InvalidOperationException">The scene is no level.</exception>
    public async Task LoadLevelAsync(CancellationToken token)
    {
        InputActions.Player.Disable();
        if (string.IsNullOrEmpty(CurrentLevelName))
            throw new ArgumentException("GameManager.CurrentLevelName is null or empty.");
        _levelSceneHandle ??= new AddressableSceneHandle(CurrentLevelName);
        await AddressableHelper.LoadSceneAsync(_levelSceneHandle, _hudManager.LoadingSplash, token);
        _currentSession = _levelSceneHandle.GetComponentInRoot<GameSession>() ?? throw new InvalidOperationException("Current GameSession is null.");
        // A developer who has named the level at the start wants no story before it.
        if (World.State<GameStart>().Level is null)
            StartReverieScreen.ShowIfRequired(CurrentLevelName);
        if (_isAwaited)
            RunLevel();
        Edition.MyGameTj.HomeShow();
    }

    public async Task UnloadLevelAsync(CancellationToken token)
    {
        if (_levelSceneHandle is null)
            return;
        await _levelSceneHandle.ReleaseAsync(null, token);
        (_levelSceneHandle, _currentSession, _isAwaited) = (null, null, false);
    }

    private async Task Change(Task earlier, bool showTransition, CancellationToken token)
    {
        while (!earlier.IsCompleted)
            await World.Tasks.NextFrame(token);
        if (showTransition)
            await _hudManager.ShowTransitShadowAsync(token);
        try
        {
            StopLevel();
            Paymaster.LeaveAll();
            await UnloadLevelAsync(token);
            await LoadLevelOrReturnAsync(token);
        }
        finally
        {
            // Whatever happened, the player must see where he is.
            if (showTransition)
                await _hudManager.HideTransitShadowAsync(CancellationToken.None);
        }
        RunSoon();
    }

    /// <summary>Loads the level, or an island if that fails. If the island cannot be loaded either, the program ends.</summary>
    private async Task LoadLevelOrReturnAsync(CancellationToken token)
    {
        if (await TryLoadLevelAsync(token))
            return;
        var (failed, island) = (CurrentLevelName, GameSaveData.Current.LastIslandLocation);
        CurrentLevelName = string.IsNullOrEmpty(island) || island == failed ? GameSaveData.LevelName : island;
        if (CurrentLevelName == failed || !await TryLoadLevelAsync(token))
            World.State<GameStart>().Failure = LocalizationService.Instance.GetLocalizedString("broken_files_key");
    }

    private async Task<bool> TryLoadLevelAsync(CancellationToken token)
    {
        try
        {
            await LoadLevelAsync(token);
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error($"The level '{CurrentLevelName}' cannot be loaded: {error.Message}", error);
            // A part of the level may have been loaded.
            await UnloadLevelAsync(token);
            _levelSceneHandle = null;
            return false;
        }
    }
}
