using System.Numerics;

namespace Tidemark.Game;

// Lets the camera look at something else for a while, and come back.
public sealed partial class GameplayCamera
{
    /// <summary>A place is seen well if it lies at least this share of the picture away from each edge.</summary>
    public const float ClearRim = 0.12f;

    private const float MoveTime = 1;                       // seconds from one place to another
    private const float HurryTime = 0.5f;                   // seconds of the way back, if the camera has to come back early
    private const float Breath = 0.3f;                      // seconds between what the player has just watched and the next news

    private Routine? _focusCoroutine;                       // the latest flight that FocusTarget has begun
    private bool _hasLeft;                                  // the camera has left the hero to show something, and is not back yet
    private ICameraTarget? _leftTarget;
    private bool _isReleased;                               // Release was called while the camera showed something
    private bool _isFree;                                   // the player may walk on before he has seen all
    private bool _wasFighting;                              // whether the hero fought when the camera left him
    private bool _isCalledBack;

    /// <summary>Whether the camera has left to show something, or <see cref="FocusTarget"/> may still send it away.</summary>
    public bool IsWanted => _hasLeft || _focusCoroutine is { IsRunning: true };

    /// <summary>What the camera shows; none while it follows the hero.</summary>
    public Transform? ShownPlace { get; private set; }

    /// <inheritdoc/>
    /// <remarks>If the camera is wanted elsewhere already, both callbacks come at once and the new place is not shown.</remarks>
    public void FocusTarget(Component starter, Transform? target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, Func<bool>? isWelcome = null, bool isAsked = false)
    {
        if (IsWanted)
        {
            focused?.Invoke();
            finished?.Invoke();
            return;
        }
        // A delay means that the place is only news, which can wait.
        _focusCoroutine = starter.StartRoutine(Show(target, delayTime, focusTime, focused, finished, isNews: delayTime > 0, isAsked, isWelcome));
    }

    /// <summary>Shows a place and comes back, as a part of the caller's own routine.</summary>
    public IEnumerator<Wait> FocusTargetCoroutine(Transform? target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, bool isAsked = false) =>
        Show(target, delayTime, focusTime, focused, finished, isAsked: isAsked);

    /// <summary>Lets the camera follow the hero again at once, without the callbacks of <see cref="FocusTarget"/>.</summary>
    public void StopFocusCoroutine()
    {
        _focusCoroutine?.Stop();
        _focusCoroutine = null;
        ComeBack();
    }

    /// <summary>Lets the camera follow nobody, so that the home editor can move it.</summary>
    public void Release()
    {
        _isReleased = _hasLeft;
        ComeBack();
        Target = null;
    }

    /// <summary>Moves the camera over to another target, which it follows from then on.</summary>
    public IEnumerator<Wait> ChangeTargetCoroutine(ICameraTarget? target)
    {
        yield return Wait.Until(static () => GameSession.Instance is { IsRunning: true });
        yield return Wait.Until(() => !IsAway);
        Target = null;
        var (start, startDistance) = (Transform.Position, _distance);
        for (var progress = 0f; progress < 1 && Exists(target);)
        {
            yield return Wait.Frame;
            if (!Exists(target))
                break;
            progress += World.Clock.DeltaTime / MoveTime;
            var eased = Math.Clamp(_transitionCurve.At(progress), 0, 1);
            Transform.Position = Vector3.Lerp(start, CalculatePosition(target!.Position), eased);
            _distance = float.Lerp(startDistance, target.Distance, eased);
        }
        Target = target;
    }

    /// <summary>Whether the camera shows something or is on its way there.</summary>
    public bool IsShowing => _hasLeft && !_keepBounds;

    /// <summary>Whether a place is seen: neither outside the picture nor under the HUD.</summary>
    /// <param name="rim">The share of the picture along its edges that does not count.</param>
    public bool IsInPicture(Vector3 place, float rim = 0.02f)
    {
        var seen = Camera.WorldToScreen(place);
        var point = new Vector2(seen.X, seen.Y);
        var share = point / World.Platform.Window.Size;
        return seen.Z > 0 && share.X > rim && share.X < 1 - rim && share.Y > rim && share.Y < 1 - 1.5f * rim
            && !HudPatch.AnyCovers(new Rect(point - Vector2.One, point + Vector2.One));
    }

    /// <summary>Whether the player would notice news.</summary>
    private bool HasPlayersEye => Eye.IsFree(MomentRank.Find, Attention.Elsewhere | Attention.Headline);

    /// <summary>Whether the camera has to come back early, as the player steers or a fight has begun.</summary>
    private bool IsCalledBack => _isCalledBack |= _isFree && (IsSteered || !_wasFighting && IsFighting);

    private static bool IsFighting => Eye.IsOn(Attention.Fight);

    private static bool IsSteered => Joystick.Instance is { } stick && stick.Direction != Vector2.Zero;

    /// <param name="isNews">Whether the place is only news. The camera then waits for a quiet moment. If the player steers the hero at that moment, the camera stays with him.</param>
    /// <param name="isAsked">Whether the player has asked to see the place.</param>
    private IEnumerator<Wait> Show(Transform? target, float delayTime, float focusTime, Action? focused, Action? finished, bool isNews = false, bool isAsked = false, Func<bool>? isWelcome = null)
    {
        yield return Wait.Until(static () => GameSession.Instance is { IsRunning: true });
        yield return Wait.Until(() => !IsAway);
        yield return Wait.Seconds(delayTime);
        while (isNews && !HasPlayersEye)
        {
            yield return Wait.Until(() => HasPlayersEye);
            // A speaker may have waited for the same moment, and begins first.
            yield return Wait.Seconds(Breath);
        }
        if (isNews && (Joystick.IsBusy || isWelcome?.Invoke() == false || !_glance.IsAlive() && target.IsAlive() && IsInPicture(target.Position, ClearRim)))
        {
            _focusCoroutine = null;
            focused?.Invoke();
            finished?.Invoke();
            yield break;
        }
        try
        {
            // If the player was walking when he asked for the place, the hero stops. Else the camera would turn back at once.
            _isFree = isNews || isAsked && !IsSteered;
            EnableJoystick(_isFree);
            (_leftTarget, _hasLeft, _isReleased) = (_target, true, false);
            (_isCalledBack, _wasFighting) = (false, IsFighting);
            (_keepBounds, _boundsFactor) = (false, 0);
            Target = null;
            if (_glance.IsAlive())
                yield return Wait.For(LookOnTheWay(_glance));
            ShownPlace = target;
            if (target.IsAlive())
                yield return Wait.For(MoveTo(target, MoveTime));
            focused?.Invoke();
            for (var left = focusTime; left > 0 && !IsCalledBack; left -= World.Clock.DeltaTime)
                yield return Wait.Frame;
            var homeTime = _isCalledBack ? HurryTime : MoveTime;
            (_keepBounds, _isFree, _isCalledBack) = (true, false, false);
            // On its way home the camera follows the hero already, so he may walk.
            EnableJoystick(true);
            if (Exists(_leftTarget))
                yield return Wait.For(MoveTo(_leftTarget, homeTime));
        }
        finally
        {
            // The camera also comes back when the object that runs this routine is gone before its end.
            _focusCoroutine = null;
            ComeBack();
        }
        finished?.Invoke();
    }

    private void ComeBack()
    {
        if (!_hasLeft || IsDestroyed)
            return;
        (_hasLeft, ShownPlace) = (false, null);
        _keepBounds = true;
        Target = _leftTarget;
        _leftTarget = null;
        EnableJoystick(true);
    }

    private IEnumerator<Wait> MoveTo(object target, float time)
    {
        // If the camera was still changing its distance, as after an arrival, it goes on with that during the flight.
        var (start, startDistance) = (Transform.Position, _distance);
        for (var progress = 0f; progress < 1 && Exists(target) && !_isReleased && !IsCalledBack;)
        {
            yield return Wait.Frame;
            if (!Exists(target) || _isReleased)
                break;
            progress += World.Clock.DeltaTime / time;
            var place = target is ICameraTarget watched ? watched.Position : ((Transform)target).Position;
            var eased = Math.Clamp(_transitionCurve.At(progress), 0, 1);
            if (Exists(_leftTarget))
                _distance = float.Lerp(startDistance, _leftTarget!.Distance, eased);
            Transform.Position = Vector3.Lerp(start, CalculatePosition(place), eased);
        }
    }
}
