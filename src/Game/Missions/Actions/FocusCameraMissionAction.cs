using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows where a mission leads: with an arrow, with the shape of what will stand there, and with a flight of the camera.</summary>
public sealed class FocusCameraMissionAction : IslandMissionAction
{
    private const float LongWalk = 6;                       // seconds of walking, after which the camera no longer flies to the place by itself

    [Authored] private bool _showArrow = true;
    [Authored] private Vector3? _arrowOffset;               // from the mission's goal to the tip of the arrow; if null, the arrow hangs right over the goal
    [Authored] private float _additionalDelayTime;          // seconds
    [Authored] private float _additionalFocusTime;          // seconds
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _vfx = CustomVfxType.None;

    private readonly PlaceMark _mark = new();
    private Transform? _cameraFocus;
    private Func<Transform?, Transform?>? _target;
    private bool _leadsNowhere;
    private float _walked;                                  // seconds that the player has walked before the camera could show the place
    private Transform? _farShore;                           // the mission's goal, if a bridge has to be built on the way there; else null

    /// <summary>Whether the camera was sent to the place and is not back yet.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Whether the camera shows the place, or is about to.</summary>
    public bool IsShowing => IsActive && GameplayCamera.Instance is not { IsAway: true, IsShowing: false };

    /// <summary>Whether the mission has a place to show.</summary>
    public bool HasPlace => _mark.HasArrow || Detour.IsAlive() || _cameraFocus.IsAlive();

    /// <summary>Where the arrow leads first, while the player has something else to do before the mission.</summary>
    public Transform? Detour { get; private set; }

    /// <summary>The bridge that the player must build to get to the mission's place.</summary>
    /// <param name="present">The bridge to which the hero is on his way already.</param>
    public LimitedResourceReceiverBase? FindBridge(LimitedResourceReceiverBase? present) =>
        _farShore.IsAlive() ? Crossing.FindMissing(_farShore.Position, present ?? _mark.Bridge) : null;

    private bool WasSeen => MissionsManager.Instance is not { } missions || missions.SeenPlaces.Contains(Place);
    private (string? Level, string Mission) Place => (Location.Instance?.LevelName, SceneObject.Name);

    /// <param name="cameraFocus">The place of the mission's <see cref="IslandMissionLink"/>.</param>
    /// <param name="target">Finds the place to show, given the place of the link. The answer may change.</param>
    public void SetTarget(Transform? cameraFocus, Func<Transform?, Transform?> target) =>
        (_cameraFocus, _target, Detour, _leadsNowhere, _farShore) = (cameraFocus, target, null, false, null);

    /// <summary>Moves the arrow on from a bridge that is no longer the next one to build. To be called again and again, as no event reports that.</summary>
    public void PointFurther()
    {
        if (_mark is not { Bridge: { } bridge, Goal: { IsDestroyed: false } goal } || bridge == (goal == _farShore ? Guide.Current.Bridge : Crossing.FindMissing(goal.Position, bridge)))
            return;
        RemoveHints();
        TryShowHints();
    }

    /// <summary>Leads the arrow to another place as long as the player has something else to do first.</summary>
    /// <param name="place">The other place; null for the mission's own place.</param>
    /// <param name="isNowhere">Whether no place helps the player, so that no arrow is shown meanwhile.</param>
    public void LeadFirstTo(Transform? place, bool isNowhere)
    {
        if ((Detour, _leadsNowhere) == (place, isNowhere))
            return;
        var hadArrow = _leadsNowhere || _mark.HasArrow;
        (Detour, _leadsNowhere) = (place, isNowhere);
        // The shape of what is to be built stays in sight meanwhile.
        _mark.RemoveArrow();
        if (hadArrow)
            TryShowHints();
    }

    public override void Execute(Action? focusCallback = null, Action? finishCallback = null, bool useDelay = false)
    {
        (IsActive, _walked) = (false, 0);
        // If a mission leads nowhere yet, the player is still shown its place when he touches its card.
        var first = FindPlace();
        if ((first ?? (useDelay ? null : _cameraFocus)) is not { } target || World.Find<IGameplayCamera>() is null)
        {
            focusCallback?.Invoke();
            return;
        }
        // The player may have walked on since the arrow appeared, so that another tree is the nearest now.
        if (_mark.HasArrow && target != _mark.Target)
            RemoveHints();
        if (_showArrow && !_leadsNowhere && !_mark.HasArrow)
            ShowHints(target, isFirst: true);
        Show(target, focusCallback, finishCallback, useDelay);
    }

    /// <summary>Called when the player leaves the level, as the next one has a camera of its own.</summary>
    public void Cancel()
    {
        StopAllRoutines();
        IsActive = false;
        RemoveHints();
    }

    public void TryShowHints()
    {
        if (_showArrow && !_leadsNowhere && !_mark.HasArrow && FindPlace() is { } target)
            ShowHints(target);
    }

    public void RemoveHints() => _mark.Remove();

    private Transform? FindPlace() => Detour.IsAlive() ? Detour : _target?.Invoke(_cameraFocus);

    private void Show(Transform target, Action? focusCallback, Action? finishCallback, bool useDelay)
    {
        IsActive = true;
        var settings = GameSettings.Instance;
        var delay = useDelay ? settings.TutorialCameraDelayTime + _additionalDelayTime : 0;
        World.Find<IGameplayCamera>()!.FocusTarget(this, target, delay, settings.TutorialCameraFocusTime + _additionalFocusTime, Arrive, Finish, static () => Eye.IsFree(Attention.Concerns), isAsked: !useDelay);

        void Arrive()
        {
            _mark.Arrive();
            if (_vfx != CustomVfxType.None && target.IsAlive())
                CustomVfx.Create(_vfx, target.Position);
            if (GameplayCamera.Instance is not { } view || view.ShownPlace == target || !target.IsAlive() || view.IsInPicture(target.Position, GameplayCamera.ClearRim))
                MissionsManager.Instance?.SeenPlaces.Add(Place);
            focusCallback?.Invoke();
        }

        void Finish()
        {
            IsActive = false;
            if (!WasSeen)
                StartRoutine(ShowLater());
            finishCallback?.Invoke();
        }
    }

    /// <summary>Shows the place later if the player or the camera was busy.</summary>
    private IEnumerator<Wait> ShowLater()
    {
        var condition = GetComponent<MissionCondition>();
        var value = condition?.CurrentValue;
        do
        {
            yield return Wait.Frame;
            _walked += Joystick.IsBusy ? World.Clock.DeltaTime : 0;
            if (_walked > LongWalk)
                yield break;
        }
        while (Joystick.IsBusy || Eye.IsOn(Attention.Camera | Attention.Concerns | Attention.Danger) || Doings.Current.Business != Business.Roam);
        if (WasSeen || IsActive || !_mark.HasArrow || condition?.CurrentValue != value)
            yield break;
        // The arrow may belong elsewhere by now.
        if (FindPlace() is { } place && place != _mark.Target)
        {
            RemoveHints();
            ShowHints(place);
        }
        if (_mark.Target.IsAlive())
            Show(_mark.Target, null, null, useDelay: true);
    }

    /// <param name="isFirst">Whether the camera is about to fly to the target. The arrow to a hidden site then waits for the camera.</param>
    private void ShowHints(Transform target, bool isFirst = false)
    {
        _mark.Show(target, target == _cameraFocus ? _arrowOffset : null, isFirst);
        if (target != Detour)
            _farShore = _mark.Bridge is null ? null : _mark.Goal;
    }
}
