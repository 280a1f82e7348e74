using System.Numerics;

namespace Tidemark.Game;

/// <summary>A way from one level into another. Some gates rest after use, and let nobody through for a while.</summary>
public abstract class BaseGate : Component
{
    [Authored] private bool _isCaveEntering;                    // leads onwards, not back
    [Authored] private LevelReloadTrigger? _trigger;            // if null, found among the children
    [Authored] private CaveTimer? _caveTimer;                   // without one the gate never rests
    [Authored] private SkipButtonHandler? _skipButtonHandler;

    public LevelReloadTrigger? Trigger => _trigger ??= GetComponentInChildren<LevelReloadTrigger>(includeInactive: true);

    public virtual bool SkipTimerEnable => false;

    /// <summary>The placement of the video that opens a resting gate; empty if there is none.</summary>
    public abstract string SkipPlacement { get; }

    public abstract string SkipTicketPlacement { get; }

    /// <summary>The level in which the hero comes out.</summary>
    public abstract string TargetLevel { get; }

    /// <summary>The name of the place behind the gate. A <see cref="WaySign"/> shows it before the hero leaves, so that he can still turn back. Null if no sign is needed.</summary>
    public virtual string? Destination => null;

    public abstract bool IsExit { get; }

    protected bool IsCaveEntering => _isCaveEntering;

    /// <summary>Seconds that the gate still rests.</summary>
    public abstract float GetTimeToUpdate();

    /// <summary>Called when the hero wants to go through the gate.</summary>
    /// <param name="position">Where the hero stands when he comes back.</param>
    /// <param name="entered">Called when the gate lets the hero through.</param>
    public virtual void EnterToGate(PlayerCharacter player, Vector3 position, Action? entered)
    {
        entered?.Invoke();
        var game = GameManager.Instance!;
        game.CurrentLevelName = TargetLevel;
        Log.Info($"<color=green>Start {game.CurrentLevelName}</color>");
        game.RestartLevel(showTransition: true);
    }

    public virtual void LeaveGate(PlayerCharacter player) { }

    /// <summary>Removes the hero, and notes where he will stand when he comes back.</summary>
    /// <inheritdoc cref="EnterToGate"/>
    public void BeginEnterToGate(PlayerCharacter player, Vector3 position)
    {
        player.Destroy();
        AnalyticsHelper.TrackIslandEvent("island_exit");
        Location.Instance?.StoredPlayerCurrentPosition = position;
    }

    public void ShowTrigger() => ShowTrigger(true);
    public void ShowTrigger(bool isShown) => Trigger?.SceneObject.SetActive(isShown);
    public void HideTrigger() => ShowTrigger(false);
    public void HideTimer() => _caveTimer?.Show(false);

    /// <summary>Closes the gate if it still rests, and opens it otherwise.</summary>
    public void SetCaveTime()
    {
        if (_caveTimer is null)
            return;
        var seconds = _isCaveEntering ? GetTimeToUpdate() : 0;
        // An open gate stays as it is: else a hero who stands in it would enter again whenever the player comes back to the window.
        if (seconds > 0)
            HideTrigger();
        _caveTimer.Initialize(seconds, OnGateTimerEnd);
        if (_skipButtonHandler is null || !SkipTimerEnable)
            return;
        if (seconds > 0)
            _skipButtonHandler.Initialize(OnGateTimerEnd, SkipPlacement, SkipTicketPlacement);
        else
            _skipButtonHandler.Deinitialize();
    }

    protected override void OnEnabled()
    {
        if (IsExit)
            HideTimer();
        else
            SetCaveTime();
    }

    // A resting gate may have to open by now: its time went on while the player was away.
    protected override void OnApplicationFocus(bool focused)
    {
        if (focused)
            LookAnew();
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused)
            LookAnew();
    }

    /// <summary>Called when the gate need not rest any longer.</summary>
    protected virtual void OnGateTimerEnd()
    {
        ShowTrigger();
        _skipButtonHandler?.Deinitialize();
        ResetUpdateTime();
        HideTimer();
    }

    /// <summary>Notes in the save that the gate no longer rests.</summary>
    protected virtual void ResetUpdateTime() { }

    private void LookAnew()
    {
        if (!IsActiveAndEnabled)
            return;
        OnDisabled();
        OnEnabled();
    }
}
