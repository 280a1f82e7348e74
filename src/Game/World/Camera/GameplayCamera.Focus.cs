using System.Numerics;

namespace Tidemark.Game;

// Looks at something else for a while, and comes back.
public sealed partial class GameplayCamera
{
    /// <summary>Of the picture; what lies further in is seen well.</summary>
    public const float ClearRim = 0.12f;

    private const float MoveTime = 1;                       // seconds from one place to another, like the next two
    private const float HurryTime = 0.5f;                   // back to who has set out, or has a foe upon him
    private const float Breath = 0.3f;                      // between a joy and the news

    private Routine? _focusCoroutine;                       // none while nobody wants to show anything
    private bool _hasLeft;                                  // to show something, and is not back yet
    private ICameraTarget? _leftTarget;
    private bool _isReleased;                               // somebody else has taken it from what was being shown
    private bool _isFree;                                   // nobody has to see it to its end
    private bool _wasFighting;                              // the hero, when it left him
    private bool _isCalledBack;

    /// <summary>Somebody has asked it to show something, and it is not back from there yet. It may still follow the hero.</summary>
    public bool IsWanted => _hasLeft || _focusCoroutine is { IsRunning: true };

    /// <summary>What it is about to show the player, until it is back; none while it follows him.</summary>
    public Transform? ShownPlace { get; private set; }

    /// <inheritdoc/>
    /// <remarks>While it shows something already, it answers at once and stays there.</remarks>
    public void FocusTarget(Component starter, Transform? target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, Func<bool>? isWelcome = null, bool isAsked = false)
    {
        if (IsWanted)
        {
            focused?.Invoke();
            finished?.Invoke();
            return;
        }
        // Nobody likes to lose the reins for something that he sees anyway. Who asks for it, without a delay, is shown it always.
        _focusCoroutine = starter.StartRoutine(Show(target, delayTime, focusTime, focused, finished, isNews: delayTime > 0, isAsked, isWelcome));
    }

    /// <summary>The same as steps of the caller's own routine. Stories rely on the camera, so it leaves in any case.</summary>
    public IEnumerator<Wait> FocusTargetCoroutine(Transform? target, float delayTime, float focusTime, Action? focused = null, Action? finished = null, bool isAsked = false) =>
        Show(target, delayTime, focusTime, focused, finished, isAsked: isAsked);

    /// <summary>Ends what is being shown; nobody is called back.</summary>
    public void StopFocusCoroutine()
    {
        _focusCoroutine?.Stop();
        _focusCoroutine = null;
        ComeBack();
    }

    /// <summary>Follows nobody, so that somebody else can move it. What is being shown counts as seen.</summary>
    public void Release()
    {
        _isReleased = _hasLeft;
        ComeBack();
        Target = null;
    }

    /// <summary>Hands over to another target for good.</summary>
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

    /// <summary>It is there, or on its way, to show something; not any more when it turns home.</summary>
    public bool IsShowing => _hasLeft && !_keepBounds;

    /// <summary>Whether a place is seen: neither outside the picture nor under the HUD.</summary>
    /// <param name="rim">The share of the picture at each side that does not count.</param>
    public bool IsInPicture(Vector3 place, float rim = 0.02f)
    {
        var seen = Camera.WorldToScreen(place);
        var point = new Vector2(seen.X, seen.Y);
        var share = point / World.Platform.Window.Size;
        return seen.Z > 0 && share.X > rim && share.X < 1 - rim && share.Y > rim && share.Y < 1 - 1.5f * rim
            && !HudPatch.AnyCovers(new Rect(point - Vector2.One, point + Vector2.One));
    }

    /// <summary>Behind a screen nobody would see the news, and a joy is looked at until its headline is read.</summary>
    private bool HasPlayersEye => Eye.IsFree(MomentRank.Find, Attention.Screen | Attention.Camera | Attention.Headline);

    /// <summary>A short pull is enough: whoever lets go again has still seen enough.</summary>
    private bool IsCalledBack => _isCalledBack |= _isFree && (IsSteered || !_wasFighting && IsFighting);

    private static bool IsFighting => Eye.IsOn(Attention.Fight);

    private static bool IsSteered => Joystick.Instance is { } stick && stick.Direction != Vector2.Zero;

    /// <param name="isNews">Whether it may stay, when the place is in the picture or the player is walking, and comes back to who sets out.</param>
    /// <param name="isAsked">It always leaves, but comes back to who sets out, too.</param>
    private IEnumerator<Wait> Show(Transform? target, float delayTime, float focusTime, Action? focused, Action? finished, bool isNews = false, bool isAsked = false, Func<bool>? isWelcome = null)
    {
        yield return Wait.Until(static () => GameSession.Instance is { IsRunning: true });
        yield return Wait.Until(() => !IsAway);
        yield return Wait.Seconds(delayTime);
        while (isNews && !HasPlayersEye)
        {
            yield return Wait.Until(() => HasPlayersEye);
            // Somebody may have waited, too, to speak.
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
            // Whoever has seen enough walks on, and it comes after him. Who asks while he walks stands still, or he would see nothing.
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
            // On its way home it follows him already.
            EnableJoystick(true);
            if (Exists(_leftTarget))
                yield return Wait.For(MoveTo(_leftTarget, homeTime));
        }
        finally
        {
            // Whoever wanted to show something may be gone before it was over.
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
        // Called away while it still drew back from a hero who has just arrived, it does so on the way.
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
