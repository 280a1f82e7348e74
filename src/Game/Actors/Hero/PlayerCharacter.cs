using System.Numerics;

namespace Tidemark.Game;

/// <summary>The hero.</summary>
public sealed partial class PlayerCharacter : FactoryProduct, ICameraTarget, ITriggerTarget
{
    private const float DefaultDistance = 24;                       // metres from the camera

    [Authored] private NavAgent _agent = null!;
    [Authored] private RigidBody _rigidbody = null!;
    [Authored] private Collider _characterCollider = null!;
    [Authored] private CharacterAnimator _animator = null!;
    [Authored] private CharacterHealth _characterHealth = null!;
    [Authored] private ResourceCollector _resourceCollector = null!;
    [Authored] private CharacterToolController _toolController = null!;
    [Authored] private CharacterPetController _characterPetController = null!;
    [Authored] private Transform? _messageAnchor;
    [Authored] private Vector3 _cameraOffset = new(0, 2, 0);        // what the camera looks at, from the hero's feet

    public event Action<ITriggerTarget>? Disabled;

    public NavAgent Agent => _agent;
    public RigidBody Rigidbody => _rigidbody;
    public CharacterAnimator Animator => _animator;
    public CharacterHealth Health => _characterHealth;
    public ResourceCollector ResourceCollector => _resourceCollector;

    /// <summary>Where popups over the hero's head stand.</summary>
    public Transform MessageAnchor => _messageAnchor ?? Transform;

    public float Distance => Location.Instance is { } level ? _fisherState ? level.BoatCameraDistance : level.PlayerCameraDistance : DefaultDistance;
    public Vector3 Position => (_lostGround ?? Transform.Position) + _cameraOffset;

    public static PlayerCharacter Create()
    {
        var player = (PlayerCharacter)PlayerCharacterFactory.Instance.Create();
        player.Initialize();
        return player;
    }

    public void Cheer()
    {
        if (!_dead)
            _animator.DoCharacterAction(CharacterAction.Happy);
    }

    protected override void OnCreated()
    {
        _characterHealth.Killed += OnHealthKilled;
        var hero = GameSettings.Instance.GetPlayerCharacterDescriptor();
        foreach (var attack in _attacks)
        {
            attack.CriticalValue = hero.CriticalValue;
            attack.OnAttackStarted += _resourceCollector.NoteFight;
        }
        _resourceCollector.SetInterval(hero.ResourceCollectInterval);
        if (GameSettings.Instance.BackpackEndlessEnable)
            GetBackpack(GameSaveData.Current.PlayerCharacterBackpack);
    }

    protected override void OnEnabled()
    {
        _moveDirection = Vector3.Zero;
        GameplayCamera.Instance?.Target = this;
        JoinStick();
        JoinValues();
        JoinSave();
        JoinOffers();
        StartRoutine(CatchRoutine());
        TryAutoEquipPet();
    }

    protected override void OnDisabled()
    {
        LeaveStick();
        LeaveValues();
        LeaveSave();
        LeaveOffers();
        Disabled?.Invoke(this);
    }
}
