namespace Tidemark.Game;

/// <summary>Produces goods into its storage, also while the player is away, and hands them to the player who comes.</summary>
public sealed partial class ResourceMine : ResourceSender
{
    private const float HastyStep = 12;                                 // seconds from one output of a gem mine to the next, while the mission asks for its gems

    [Authored] private ResourceType _resourceType;
    [Authored] private ClipPlayer? _animation;                          // plays while the mine produces
    [Authored] private ResourceMineNPC? _npc;
    [Authored] private Text? _timer;
    [Authored] private ResourceReviveTimer? _diagramTimer;
    [Authored] private UpgradeType _requiredUpgrade = UpgradeType.None; // the upgrade without which the player gets nothing here

    private ResourceMineContainer _container = null!;
    private Routine? _routine;
    private int _shownSeconds = -1;

    public ResourceType ResourceType => _resourceType;

    /// <summary>Seconds from one output to the next. Gems that the mission asks for come faster.</summary>
    private float StepTime => IsGemMine && _container.Interval > HastyStep && Needs.Of(_resourceType).IsAskedFor ? HastyStep : _container.Interval;

    private bool HasRoom => ResourceStorage.GetAvailablePlace(_resourceType) > 0;

    /// <summary>Whether the mine has no rate, so that it produces nothing.</summary>
    private bool IsIdle => _container.Interval <= 0 || _container.Multiplier <= 0;

    protected override void OnCreated()
    {
        _container = GameSaveData.Current.GetResourceMineContainer(ResourceStorage.Id);
        JoinUpgrades();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Restart();
    }

    protected override void OnDestroyed() => LeaveUpgrades();

    protected override void OnApplicationPause(bool paused)
    {
        base.OnApplicationPause(paused);
        if (!paused && IsActiveAndEnabled)
            Restart();
    }

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        if (_requiredUpgrade != UpgradeType.None && GameSaveData.Current.GetLevel(_requiredUpgrade) <= 0)
            target.MessageInfoHandlerResource?.ShowMessage(_requiredUpgrade, 0);
        else
            base.OnBeginInteraction(target);
    }

    protected override void OnEndInteraction(ResourceCollector target)
    {
        base.OnEndInteraction(target);
        target.MessageInfoHandlerResource?.HideMessage();
    }

    private void Restart()
    {
        StopRoutine(_routine);
        _routine = StartRoutine(ProduceRoutine());
    }

    private IEnumerator<Wait> ProduceRoutine()
    {
        yield return Wait.Frame;
        CatchUp();
        CheckRoom();
        _diagramTimer?.HideTimer();
        while (true)
        {
            while (IsIdle || !HasRoom)
            {
                ShowWork(false);
                // Time without room does not count.
                _container.UpdateLastIterationTime(0);
                yield return Wait.Frame;
            }
            ShowWork(true);
            _diagramTimer?.ShowTimer();
            while (_container.Timer < StepTime)
            {
                ShowRemainingTime(StepTime - _container.Timer);
                yield return Wait.Frame;
            }
            _diagramTimer?.HideTimer();
            ResourceStorage.AddResource(_resourceType, (int)_container.Multiplier);
            _container.UpdateLastIterationTime(0);
            yield return Wait.Frame;
        }
    }

    /// <summary>Produces what is due since the last output.</summary>
    private void CatchUp()
    {
        // A gem mine is switched off while nobody works there. An upgrade must not start its clock then.
        if (SceneObject.IsActiveInHierarchy)
            _container.ProcessMineResources(ResourceStorage.Content, _resourceType, PlacementId);
    }

    private void CheckRoom()
    {
        if (HasRoom)
            return;
        _container.UpdateLastIterationTime(0);
        ShowRemainingTime(0);
    }

    private void ShowWork(bool isWorking)
    {
        _npc?.IsWorking = isWorking;
        if (_animation is null || _animation.IsPlaying == isWorking)
            return;
        if (isWorking)
            _animation.Play();
        else
            _animation.Stop();
    }

    private void ShowRemainingTime(float seconds)
    {
        if (IsIdle)
            return;
        if (_timer is { Enabled: true } && _shownSeconds != (int)seconds)
        {
            _shownSeconds = (int)seconds;
            Helpers.SetTimerText(_timer, TimeSpan.FromSeconds(seconds));
        }
        _diagramTimer?.Progress = seconds / StepTime;
    }
}
