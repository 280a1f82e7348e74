using System.Numerics;

namespace Tidemark.Game;

/// <summary>Follows its <see cref="Target"/>, mostly the hero.</summary>
public sealed partial class GameplayCamera : Singleton<GameplayCamera>, IGameplayCamera
{
    private const float EasingTime = 0.5f;                  // seconds to a new distance
    private const float BoundsReturn = 2;                   // the camera needs 1 / BoundsReturn seconds to come back into its CameraBound
    private const float Room = 2.5f;                        // roughly the least metres between the target and the sides or the lower edge of the picture

    [Authored] private float _distance = 10;
    [Authored] private float _initialDistance = 30;         // metres to the target in the first picture of the game
    [Authored] private Curve _transitionCurve = new((0, 0, 0), (1, 1, 0));
    [Authored] private bool _keepBounds = true;

    private ICameraTarget? _target;
    private Routine? _easing;
    private float _boundsFactor = 1;

    public Camera Camera => field ??= GetComponentInChildren<Camera>(includeInactive: true) ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no camera.");

    /// <summary>What the camera follows, from the distance that the target wants.</summary>
    public ICameraTarget? Target
    {
        get => _target;
        set
        {
            _target = value;
            EaseDistance();
        }
    }

    /// <summary>Whether the camera follows nobody, such as while it shows a place.</summary>
    public bool IsAway => !Exists(_target);

    public CameraBound? CameraBound { get; set; }

    /// <summary>Where the camera has to stand so that the target is in the picture.</summary>
    public Vector3 CalculatePosition(Vector3 targetPosition) => CalculatePosition(targetPosition, _distance);

    /// <inheritdoc cref="CalculatePosition(Vector3)"/>
    public Vector3 CalculatePosition(Vector3 targetPosition, float distance)
    {
        if (_keepBounds && CameraBound.IsAlive())
        {
            // After a look outside its box, the camera comes back little by little.
            _boundsFactor = MathF.Min(_boundsFactor + BoundsReturn * Clock.Step, 1);
            var (least, most) = (CameraBound.Bounds.Min, CameraBound.Bounds.Max);
            // With the box alone, a hero at the end of a pier would be outside the picture.
            var half = Camera.GetHalfWidth(distance);
            var (aside, below) = (MathF.Max(half - Room, 0), MathF.Max(half / Camera.Aspect - Room, 0));
            var x = Math.Clamp(Numbers.Clamp(targetPosition.X, least.X, most.X), targetPosition.X - aside, targetPosition.X + aside);
            var z = MathF.Min(Numbers.Clamp(targetPosition.Z, least.Z, most.Z), targetPosition.Z + below);
            targetPosition.X = float.Lerp(targetPosition.X, x, _boundsFactor);
            targetPosition.Z = float.Lerp(targetPosition.Z, z, _boundsFactor);
        }
        return targetPosition - Transform.Forward * distance;
    }

    public void MoveToPosition(Vector3 position) => Transform.Position = CalculatePosition(position);

    /// <summary>Moves the camera nearer or farther away, while it follows nobody.</summary>
    public void ChangeDistance(float value)
    {
        StopRoutine(_easing);
        var (start, end) = (Transform.Position, Transform.Position + Transform.Forward * (_distance - value));
        _distance = value;
        StartRoutine(Move());

        IEnumerator<Wait> Move()
        {
            for (var progress = 0f; progress < 1;)
            {
                yield return Wait.Frame;
                progress = MathF.Min(progress + World.Clock.DeltaTime / EasingTime, 1);
                Transform.Position = Vector3.Lerp(start, end, progress);
            }
        }
    }

    /// <summary>Decides whether the player can steer the hero.</summary>
    public void EnableJoystick(bool enabled) => Joystick.Instance?.Enabled = enabled;

    protected override void OnStarted()
    {
        if (World.State<Opening>() is not { IsOver: false } opening)
            return;
        opening.IsOver = true;
        StartRoutine(OpenWide());
    }

    protected override void OnPhysicsStep()
    {
        if (!IsAway)
            Transform.Position = CalculatePosition(_target!.Position) + _aside;
    }

    /// <summary>The game begins with a wide look at the level, which closes in on the hero when the splash has gone.</summary>
    private IEnumerator<Wait> OpenWide()
    {
        StopRoutine(_easing);
        _distance = _initialDistance;
        var splash = World.Find<LoomAppSplash>();
        yield return Wait.Until(() => !IsAway);
        StopRoutine(_easing);
        _distance = _initialDistance;
        yield return Wait.Until(() => !splash.IsAlive());
        EaseDistance();
    }

    private void EaseDistance()
    {
        StopRoutine(_easing);
        if (!IsAway && SceneObject.IsActiveInHierarchy)
            _easing = StartRoutine(Ease());

        IEnumerator<Wait> Ease()
        {
            var start = _distance;
            for (var progress = 0f; progress < 1 && !IsAway;)
            {
                yield return Wait.Frame;
                progress += World.Clock.DeltaTime / EasingTime;
                if (!IsAway)
                    _distance = float.Lerp(start, _target!.Distance, Math.Clamp(_transitionCurve.At(progress), 0, 1));
            }
        }
    }

    private sealed class Opening
    {
        public bool IsOver { get; set; }
    }
}
