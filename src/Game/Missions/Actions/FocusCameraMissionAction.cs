using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows where a mission leads: with an arrow, with the shape of what will stand there, and with a flight of the camera.</summary>
public sealed class FocusCameraMissionAction : IslandMissionAction
{
    private const float ArrowOverPad = 1.2f;                // metres
    private const float ArrowOverHeap = 0.4f;               // metres
    private const float LookTime = 0.5f;                    // seconds
    private const float LongWay = 6;                        // seconds: a player who has walked so long follows the arrow by then, or has plans of his own

    [Authored] private bool _showArrow = true;
    [Authored] private Vector3 _arrowOffset;                // from the top of what stands there
    [Authored] private float _additionalDelayTime;          // seconds
    [Authored] private float _additionalFocusTime;          // seconds
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _vfx = CustomVfxType.None;

    private Transform? _cameraFocus;
    private Func<Transform?, Transform?>? _target;
    private Transform? _shown;                              // what the arrow is for
    private HintArrow? _hintArrow;
    private bool _leadsNowhere;
    private ObjectSilhouette? _silhouette;
    private Routine? _sinking;
    private float _walked;                                  // seconds that the player has walked since the mission led to its place
    private Transform? _farShore;                           // the place of the mission, when the arrow last led to it and a bridge was missing
    private Transform? _goal;                               // under the arrow, or beyond the bridge there
    private LimitedResourceReceiverBase? _bridge;           // the bridge under the arrow

    /// <summary>Whether the camera shows the place, or waits until it can.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Whether the camera is still to show the place or does so just now. No longer on its way back.</summary>
    public bool IsShowing => IsActive && GameplayCamera.Instance is not { IsAway: true, IsShowing: false };

    /// <summary>Whether there is anything to show here. In a cave the mission of an island mostly leads nowhere.</summary>
    public bool HasPlace => _hintArrow.IsAlive() || Detour.IsAlive() || _cameraFocus.IsAlive();

    /// <summary>Where the arrow leads first, while the player has something else to do before the mission.</summary>
    public Transform? Detour { get; private set; }

    /// <summary>What must be built before the player gets to the mission's place. Another bridge than the one he was shown may bring him there, too.</summary>
    /// <param name="present">The bridge to which the hero is led now; without one, the bridge under the arrow.</param>
    public LimitedResourceReceiverBase? FindBridge(LimitedResourceReceiverBase? present) =>
        _farShore.IsAlive() ? Crossing.FindMissing(_farShore.Position, present ?? _bridge) : null;

    private bool WasSeen => MissionsManager.Instance is not { } missions || missions.SeenPlaces.Contains(Place);
    private (string? Level, string Mission) Place => (Location.Instance?.LevelName, SceneObject.Name);

    /// <param name="cameraFocus">The place of the mission's link.</param>
    /// <param name="target">Turns that place into the one to show, which may change.</param>
    public void SetTarget(Transform? cameraFocus, Func<Transform?, Transform?> target) =>
        (_cameraFocus, _target, Detour, _leadsNowhere, _farShore) = (cameraFocus, target, null, false, null);

    /// <summary>Moves the arrow when a bridge was built, or another one is nearer now. To be called again and again, as nothing tells that.</summary>
    public void PointFurther()
    {
        if (_bridge is null || !_goal.IsAlive() || _bridge == (_goal == _farShore ? Guide.Current.Bridge : Crossing.FindMissing(_goal.Position, _bridge)))
            return;
        RemoveHints();
        TryShowHints();
    }

    /// <summary>Leads the arrow to another place as long as the player has something else to do first.</summary>
    /// <param name="place">None when the way is free.</param>
    /// <param name="isNowhere">No place helps the player, and no arrow is shown meanwhile.</param>
    public void LeadFirstTo(Transform? place, bool isNowhere)
    {
        if ((Detour, _leadsNowhere) == (place, isNowhere))
            return;
        var hadArrow = _leadsNowhere || _hintArrow.IsAlive();
        (Detour, _leadsNowhere) = (place, isNowhere);
        // The shape of what is to be built stays in sight meanwhile.
        RemoveArrow();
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
        // The player may stand elsewhere by now, and the nearest tree be another one.
        if (_hintArrow.IsAlive() && target != _shown)
            RemoveHints();
        if (_showArrow && !_leadsNowhere && !_hintArrow.IsAlive())
            ShowHints(target, isFirst: true);
        Show(target, focusCallback, finishCallback, useDelay);
    }

    /// <summary>Ends everything here: the level is left, and the next one has a camera of its own.</summary>
    public void Cancel()
    {
        StopAllRoutines();
        IsActive = false;
        RemoveHints();
    }

    public void TryShowHints()
    {
        if (_showArrow && !_leadsNowhere && !_hintArrow.IsAlive() && FindPlace() is { } target)
            ShowHints(target);
    }

    public void RemoveHints()
    {
        RemoveArrow();
        _silhouette?.Destroy();
        _silhouette = null;
    }

    private Transform? FindPlace() => Detour.IsAlive() ? Detour : _target?.Invoke(_cameraFocus);

    private void Show(Transform target, Action? focusCallback, Action? finishCallback, bool useDelay)
    {
        IsActive = true;
        var settings = GameSettings.Instance;
        var delay = useDelay ? settings.TutorialCameraDelayTime + _additionalDelayTime : 0;
        World.Find<IGameplayCamera>()!.FocusTarget(this, target, delay, settings.TutorialCameraFocusTime + _additionalFocusTime, Arrive, Finish, static () => Eye.IsFree(Attention.Concerns), isAsked: !useDelay);

        void Arrive()
        {
            if (_hintArrow.IsAlive())
                _hintArrow.IsEarly = false;
            if (_vfx != CustomVfxType.None && target.IsAlive())
                CustomVfx.Create(_vfx, target.Position);
            if (GameplayCamera.Instance is not { IsAway: false } view || !target.IsAlive() || view.IsInPicture(target.Position, GameplayCamera.ClearRim))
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

    /// <summary>
    /// Shows the place later if the player was walking or busy when the camera wanted to leave. If he gets on with the mission meanwhile he knows
    /// where the place is, and if he has long walked on, the camera stays with his hero.
    /// </summary>
    private IEnumerator<Wait> ShowLater()
    {
        var condition = GetComponent<MissionCondition>();
        var value = condition?.CurrentValue;
        do
        {
            yield return Wait.Frame;
            _walked += Joystick.IsBusy ? World.Clock.DeltaTime : 0;
            if (_walked > LongWay)
                yield break;
        }
        while (Joystick.IsBusy || Eye.IsOn(Attention.Concerns | Attention.Danger) || Doings.Current.Business != Business.Roam);
        if (WasSeen || IsActive || !_hintArrow.IsAlive() || condition?.CurrentValue != value)
            yield break;
        // The player may have got in a window what he was to fetch at that place.
        if (FindPlace() is { } place && place != _shown)
        {
            RemoveHints();
            ShowHints(place);
        }
        if (_shown.IsAlive())
            Show(_shown, null, null, useDelay: true);
    }

    private void RemoveArrow()
    {
        if (_hintArrow.IsAlive())
            _hintArrow.Destroy();
        StopRoutine(_sinking);
        (_hintArrow, _shown, _goal, _bridge) = (null, null, null, null);
    }

    private static Vector3 FindTop(Transform target)
    {
        var top = target.Position;
        foreach (var model in target.SceneObject.GetComponentsInChildren<Model>())
        {
            // Splinters fly high, and do not count.
            if (model.Transform == target || model.GetComponent<RigidBody>() is null)
                top.Y = MathF.Max(top.Y, model.Bounds.Max.Y);
        }
        return top;
    }

    /// <summary>Keeps the arrow over the top of its goal: a tree or a rock gets lower with every blow, and a camp may only just be built.</summary>
    private IEnumerator<Wait> SinkRoutine(HintArrow arrow, Transform goal, Vector3 offset)
    {
        while (true)
        {
            yield return Wait.Seconds(LookTime);
            if (!arrow.IsAlive() || !goal.IsAlive())
                yield break;
            arrow.Transform.Position = FindTop(goal) + offset;
        }
    }

    /// <param name="isFirst">Whether the camera is about to go there, and brings the site only then.</param>
    private void ShowHints(Transform target, bool isFirst = false)
    {
        _shown = target;
        // The site itself may come only when the camera is there. What grows in its place is a goal of its own.
        var site = target.GetComponentInParent<BaseResourceEmitter>(includeInactive: true) is not null ? null
            : target.GetComponentInChildren<UnlockableByResource>(includeInactive: true) ?? target.GetComponentInParent<UnlockableByResource>(includeInactive: true);
        var pad = site is { Object.IsActive: false, Receiver: { } receiver } ? receiver.Transform : target;
        (_goal, _bridge) = (pad, Crossing.FindMissing(pad.Position, Guide.Current.Bridge));
        if (target != Detour)
            _farShore = _bridge is null ? null : pad;
        if (_bridge is not null)
        {
            _hintArrow = HintArrow.Create(_bridge.Transform.Position + ArrowOverPad * Vector3.UnitY, _bridge.Transform.Position);
            _hintArrow.Follow(_bridge.Transform);
        }
        else
        {
            var walks = target.GetComponent<AIBaseAnimal>() is not null || target.GetComponent<AIEnemy>() is not null || target.GetComponent<FishResource>() is not null;
            // Rubbish at home and what opens a cave's door lie on the way, and are no place of the mission's own.
            var isOnWay = target.GetComponent<TrashResourceEmitter>() is not null || target == Nearest.WayThroughCave;
            // Nor is the pad where the player must buy a sea chart first.
            var isPad = target.GetComponent<EndlessResourceReceiver>() is not null;
            // The mission's offset is for its own place, not for the tree or the fossil to which the arrow leads first.
            var isElsewhere = target == Detour && (target.GetComponentInParent<BaseResourceEmitter>() is not null || target.GetComponent<Resource>() is not null);
            // A foe's tower is far higher than the camp around it.
            var isTower = target.GetComponent<EnemyBuilding>() is not null;
            var offset = walks || isElsewhere || isTower ? Vector3.Zero : isOnWay ? ArrowOverHeap * Vector3.UnitY : isPad ? ArrowOverPad * Vector3.UnitY : _arrowOffset;
            _hintArrow = HintArrow.Create(FindTop(target) + offset, pad.Position);
            // The pad with a bridge's price moves to the end at which the hero is.
            if (walks || pad.GetComponentInParent<Crossing>() is not null)
                _hintArrow.Follow(target);
            else if (isTower || target.GetComponentInParent<BaseResourceEmitter>() is not null)
                _sinking = StartRoutine(SinkRoutine(_hintArrow, target, offset));
        }
        if (site is not { Object.IsActive: false } || site.Object.GetComponent<Land>() is not null)
            return;
        _silhouette?.Destroy();
        _silhouette = ObjectSilhouette.Create(site);
        _hintArrow.IsEarly = isFirst && !site.SceneObject.IsActiveInHierarchy;
    }
}
