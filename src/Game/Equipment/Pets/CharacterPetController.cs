using System.Numerics;

namespace Tidemark.Game;

/// <summary>Puts the hero on a pet, and on his own feet again.</summary>
public sealed class CharacterPetController : Component, ITriggerTarget
{
    private static readonly int Riding = Animator.Id("Riding");

    [Authored] private NavAgent _agent = null!;
    [Authored] private CharacterAnimator _characterAnimator = null!;
    [Authored] private CharacterAudioEmitter _playerAudioEmitter = null!;
    [Authored] private Transform _seat = null!;             // the pet's parent, so that the pet turns with the hero
    [Authored] private Transform? _overhead;                // the bars and messages over the hero's head
    [Authored] private float _saddleHeight = 0.75f;         // metres

    private CharacterPetSpawnPointId _petType = CharacterPetSpawnPointId.None;
    private bool _initialized;

    public event Action<ITriggerTarget>? Disabled;

    public bool IsOnPet => _petType.Type != CharacterPetType.None;

    /// <summary>The pet that carries the hero; null while he walks.</summary>
    public CharacterPet? CharacterPet { get; private set; }

    /// <summary>Whether the hero may ride in this level.</summary>
    public static bool IsAvailableForZone => CharacterPetOfferController.Instance is not { IsAvailableForZone: false };

    public CharacterPetSpawnPointId PetType
    {
        get => _petType;
        set
        {
            if (_petType != value)
                Select(value);
        }
    }

    /// <summary>Puts the hero on his pet when he appears.</summary>
    public void Initialize()
    {
        if (_initialized)
            return;
        _initialized = true;
        Select(_petType);
    }

    public void Select(CharacterPetSpawnPointId pet)
    {
        _petType = pet;
        if (!IsAvailableForZone)
            return;
        if (CharacterPet.IsAlive())
        {
            // A pet that is switched off gives the hero's steps their old volume back. The next pet must not come before that.
            CharacterPet.SceneObject.SetActive(false);
            World.Destroy(CharacterPet.SceneObject);
        }
        CharacterPet = IsOnPet ? CharacterPet.Create(pet, _seat, Vector3.Zero, Quaternion.Identity, audioEmitter: _playerAudioEmitter) : null;
        // While Riding is 1, the hero stays in the saddle when he works or fights.
        _characterAnimator.SetFloat(Riding, IsOnPet ? 1 : 0);
        _overhead?.LocalPosition = Vector3.UnitY * (IsOnPet ? _saddleHeight : 0);
        _characterAnimator.DoCharacterAction(CharacterPet?.MountAction ?? CharacterAction.Walking);
        _agent.Speed = GameSettings.Instance.GetPetSpeed(pet.Type);
    }

    protected override void OnEnabled() => Initialize();

    protected override void OnDisabled()
    {
        _initialized = false;
        Disabled?.Invoke(this);
    }
}
