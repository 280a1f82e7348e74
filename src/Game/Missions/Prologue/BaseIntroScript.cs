namespace Tidemark.Game;

/// <summary>Directs a scene of the prologue: shows its task and what happens in it.</summary>
public abstract class BaseIntroScript : Singleton<BaseIntroScript>
{
    private const float TipTime = 1;                        // seconds

    [Authored] private TaskCardIntroData _taskCardIntroData = new();
    [Authored] private float _taskCardIntroShowDelay;       // seconds
    [Authored] private NavObstacle? _taskObstacle;          // the task is done as soon as this obstacle is gone
    [Authored] private Transform? _tutorialTarget;          // what the camera shows when the player touches the task card

    private bool _cameraInTransition;

    /// <summary>Shows where the task lies.</summary>
    public void FocusTutorialTarget() => StartRoutine(FocusTargetCoroutine(_tutorialTarget, TipTime, isAsked: true));

    /// <summary>Lets the camera fly somewhere and back. Another call does nothing meanwhile.</summary>
    /// <param name="focused">Called when the camera has arrived.</param>
    /// <param name="isAsked">Whether the player may end the flight by walking on.</param>
    public IEnumerator<Wait> FocusTargetCoroutine(Transform? target, float focusTime, Action? focused = null, bool isAsked = false)
    {
        if (target is null || _cameraInTransition || GameplayCamera.Instance is not { } camera)
            yield break;
        _cameraInTransition = true;
        yield return Wait.For(camera.FocusTargetCoroutine(target, 0, focusTime, focused, isAsked: isAsked));
        _cameraInTransition = false;
    }

    protected override void OnCreated()
    {
        if (!_taskCardIntroData.Active)
            return;
        _taskCardIntroData.TipAction = FocusTutorialTarget;
        TaskCardIntro.Instance?.Initialize(_taskCardIntroData);
    }

    protected override void OnStarted() => StartRoutine(Direct());

    /// <summary>Removes the card of the task that is done.</summary>
    protected static void FinishTask() => TaskCardIntro.Instance?.Finish();

    /// <summary>What happens once the level runs.</summary>
    protected abstract IEnumerator<Wait> ScriptCoroutine();

    private IEnumerator<Wait> Direct()
    {
        GameSaveData.Current.IntroWasPassed = false;
        yield return Wait.Until(static () => GameSession.Instance is { IsRunning: true });
        if (_taskCardIntroData.Active)
            TaskCardIntro.Instance?.ShowCard(_taskCardIntroShowDelay);
        if (_taskObstacle is not null)
            StartRoutine(WatchTask(_taskObstacle));
        yield return Wait.For(ScriptCoroutine());
    }

    private static IEnumerator<Wait> WatchTask(NavObstacle obstacle)
    {
        yield return Wait.Until(() => !obstacle.IsAlive() || !obstacle.IsActiveAndEnabled);
        FinishTask();
    }
}
