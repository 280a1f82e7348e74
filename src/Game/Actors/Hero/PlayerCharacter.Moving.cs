using System.Numerics;

namespace Tidemark.Game;

public sealed partial class PlayerCharacter
{
    private static readonly int MountIdx = Engine.Animator.Id("PigMountIndex");
    private const int MountLooks = 3;
    private const float RestingTilt = 0.12f;                // a finger that tilts the stick less than this only rests on it

    [Authored] private SceneObject? _walkVfx;
    [Authored] private SceneObject? _swimVfx;
    [Authored] private PlayerFisher? _playerFisher;               // lets fishing places notice the swimmer
    [Authored] private SceneObject? _fishingTrigger;

    private Joystick? _stick;
    private Vector3 _moveDirection;
    private (Vector3 Way, float Distance)? _lead;
    private bool _fisherState;

    /// <summary>The direction in which the player or the game steers the hero. Its length is the share of the full speed.</summary>
    public Vector3 MoveDirection => _moveDirection;

    public float SpeedFactor => _moveDirection.Length();

    /// <summary>Whether the hero swims.</summary>
    public bool FisherState
    {
        get => _fisherState;
        set
        {
            if (_fisherState == value)
                return;
            _fisherState = value;
            _playerFisher?.Enabled = value;
            _fishingTrigger?.SetActive(value);
            _walkVfx?.SetActive(!value);
            _swimVfx?.SetActive(value);
            _animator.DoCharacterAction(value ? CharacterAction.Swimming : CharacterAction.Walking);
            if (value)
                _toolController.SelectTool(CharacterAction.Swimming);
            else
                Land();
            // The camera keeps another distance from a swimmer, and chooses its distance when its target is set.
            GameplayCamera.Instance?.Target = this;
        }
    }

    public void UpdateMovementSpeed() => _agent.Speed = GameSettings.Instance.GetPetSpeed(_characterPetController.PetType.Type);

    /// <summary>Lets the hero's next step go another way than the stick points, around something that would hold him.</summary>
    /// <param name="distance">Metres from the hero to the thing that leads him, such as the end of a bridge. If several lead him in one tick, the nearest counts.</param>
    public void Lead(Vector3 way, float distance)
    {
        if (_lead is not { } other || distance < other.Distance)
            _lead = (Vectors.Direction(way), distance);
    }

    /// <summary>Lets the hero walk by himself. Afterwards he listens to the stick again.</summary>
    /// <param name="yields">Stops as soon as the player moves the stick.</param>
    /// <param name="slack">How many times as long as on a free way the hero may take, because something small such as a post may hold him up.</param>
    public Routine Go(Vector3 direction, float distance, bool yields = false, float slack = 1) => StartRoutine(GoRoutine(direction, distance, yields, slack));

    /// <inheritdoc cref="Go"/>
    /// <remarks>For callers that run the routine themselves.</remarks>
    public IEnumerator<Wait> GoRoutine(Vector3 direction, float distance, bool yields = false, float slack = 1)
    {
        var stick = Joystick.Instance;
        stick?.DirectionUpdated -= OnDirectionUpdated;
        _moveDirection = direction;
        var (start, end) = (Transform.Position, World.Clock.Time + slack * distance / _agent.Speed);
        yield return Wait.Until(() => World.Clock.Time >= end || Vector3.Dot(Transform.Position - start, direction) >= distance || yields && stick is not null && stick.Direction != Vector2.Zero);
        _moveDirection = Vector3.Zero;
        stick?.DirectionUpdated += OnDirectionUpdated;
        FollowStick();
    }

    // In a new game the hero lies asleep. Space wakes him, as the stick does.
    protected override void OnUpdate()
    {
        if (_needRiseUp && _agent.Enabled && FocusFrame.IsWavingOn)
            RiseUp();
    }

    protected override void OnPhysicsStep()
    {
        if (_agent.Enabled && _moveDirection != Vector3.Zero)
        {
            if (_needRiseUp)
            {
                RiseUp();
                return;
            }
            var way = _lead is { } lead ? lead.Way * SpeedFactor : _moveDirection;
            _agent.Lead(way * _agent.Speed * Clock.Step, World.Find<HintArrow>()?.Goal);
            TurnTo(_agent.IsOnDetour ? _agent.Velocity : way);
        }
        _lead = null;
        _animator.SetDirection(_moveDirection);
    }

    private void Land()
    {
        _toolController.SelectDefaultTool();
        GetComponent<CharacterInventory>()?.OnLanded();
    }

    private void JoinStick()
    {
        _stick = Joystick.Instance;
        if (_stick is null)
            return;
        _stick.DirectionUpdated += OnDirectionUpdated;
        _stick.PointerDown += OnPointerDown;
    }

    private void LeaveStick()
    {
        if (!_stick.IsAlive())
            return;
        _stick.DirectionUpdated -= OnDirectionUpdated;
        _stick.PointerDown -= OnPointerDown;
        _stick.Moved -= OnFirstMove;
        _stick.Moved -= OnMovedWhileRising;
    }

    private void OnDirectionUpdated(Vector2 tilt)
    {
        if (_dead || World.Find<IGameplayCamera>()?.Camera is not { } camera)
            return;
        // A finger that only rests on the stick does not keep the hero from attacking.
        var isResting = tilt.Length() < RestingTilt;
        if (isResting)
            tilt = Vector2.Zero;
        AllowAttacks(isResting);
        // Only the heading of the camera counts: it looks down, but the hero stays upright and as fast in every direction.
        var ahead = Vectors.Direction(camera.Transform.Forward with { Y = 0 });
        var aside = new Vector3(ahead.Z, 0, -ahead.X);
        _moveDirection = aside * tilt.X + ahead * tilt.Y;
        if (!GameSettings.Instance.GetPlayerCharacterDescriptor().AllowWalking && !_fisherState)
            _moveDirection = Vectors.Direction(_moveDirection);
        NoteWay();
    }

    /// <summary>Reads the stick again: the player may have taken it or let it go while the hero did not listen.</summary>
    private void FollowStick()
    {
        if (_stick.IsAlive())
            OnDirectionUpdated(_stick.Direction);
    }

    private void OnPointerDown(bool down)
    {
        if (_dead)
            return;
        // A finger that has just come down has not pulled the stick yet, so it stops no attack.
        if (!down)
            AllowAttacks(true);
        _animator.SetFloat(MountIdx, World.Random.Range(0, MountLooks));
    }

    private void AllowAttacks(bool value)
    {
        foreach (var attack in _attacks)
            attack.CanAttack = value;
    }

    private void TurnTo(Vector3 direction)
    {
        if (!Vectors.TryLook(direction, Vector3.UnitY, out var wanted))
            return;
        if (!_fisherState)
        {
            Transform.Rotation = wanted;
            return;
        }
        var angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Transform.Forward, Vectors.Direction(direction)), -1, 1)));
        Transform.Rotation = angle == 0 ? wanted : Quaternion.Slerp(Transform.Rotation, wanted, Math.Min(1, _agent.AngularSpeed * Clock.Step / angle));
    }
}
