using System.Numerics;

namespace Tidemark.Game;

/// <summary>A pet that the hero can ride.</summary>
public sealed class CharacterPet : TypedFactoryProduct<CharacterPetType>
{
    private const float Softness = 10;              // how fast the animation follows the real speed; more is faster
    private const float Standstill = 0.001f;        // metres a second

    private static readonly int Speed = Animator.Id("Speed");
    private static readonly int Sleep = Animator.Id("Sleep");
    private static readonly int Ready = Animator.Id("Ready");

    [Authored] private Animator _animator = null!;
    [Authored] private Vfx _sleepVfx = null!;
    [Authored] private MountStepsInvoker? _stepsInvoker;
    [Authored] private SceneObject _standing = null!;   // blocks the way and offers a ride; off while the hero rides the pet

    private Vector3 _previousPosition;
    private float _currentSpeed;
    private float _maxSpeed = 8;
    private Routine? _rest;

    public CharacterPetSpawnPointId SpawnpointId { get; private set; } = CharacterPetSpawnPointId.None;

    public bool IsAsleep => _rest is { IsRunning: true };

    /// <summary>The pose in which the hero sits on the pet.</summary>
    public CharacterAction MountAction => Enum.Parse<CharacterAction>(Type + "Mount");

    /// <param name="id">The pet and the place to which it belongs.</param>
    /// <param name="parent">The object that the pet follows: the hero's seat, or the place where the pet waits.</param>
    /// <param name="position">Seen from the parent, like the rotation.</param>
    /// <param name="cooldown">Seconds that the pet sleeps.</param>
    /// <param name="audioEmitter">The rider's source of sounds, which also plays the steps of the pet; null for a pet without a rider.</param>
    public static CharacterPet Create(
        CharacterPetSpawnPointId id, Transform parent, Vector3 position, Quaternion rotation, float cooldown = 0, CharacterAudioEmitter? audioEmitter = null)
    {
        var pet = CharacterPetFactory.Instance.Create(id.Type, parent);
        pet.Initialize(id, position, rotation, cooldown, audioEmitter);
        return pet;
    }

    // The pet may have been moved while it was switched off. That does not count as running.
    protected override void OnEnabled() => _previousPosition = Transform.Position;

    protected override void OnUpdate()
    {
        // In a pause a tick takes no time, so no speed can be measured.
        if (World.Clock.DeltaTime is not (> 0 and var seconds))
            return;
        var position = Transform.Position;
        _currentSpeed = float.Lerp(_currentSpeed, Vector3.Distance(position, _previousPosition) / seconds, MathF.Min(1, seconds * Softness));
        if (_currentSpeed < Standstill)
            _currentSpeed = 0;
        _previousPosition = position;
        _animator.SetFloat(Speed, _currentSpeed);
        _stepsInvoker?.SpeedFactor = _currentSpeed / _maxSpeed;
    }

    private void Initialize(CharacterPetSpawnPointId id, Vector3 position, Quaternion rotation, float cooldown, CharacterAudioEmitter? audioEmitter)
    {
        SpawnpointId = id;
        _maxSpeed = GameSettings.Instance.GetPetSpeed(id.Type);
        (Transform.LocalPosition, Transform.LocalRotation) = (position, rotation);
        _previousPosition = Transform.Position;
        _standing.SetActive(audioEmitter is null);
        CustomVfx.Create(CustomVfxType.FxFirePoof, Transform.Position);
        StopRoutine(_rest);
        _rest = cooldown > 0 ? StartRoutine(Rest(cooldown)) : null;
        if (Location.RemoveObjectStrokes)
            Helpers.RemoveRendererStrokes(GetComponentsInChildren<Renderer>(includeInactive: true));
        if (audioEmitter is not null)
            _stepsInvoker?.Init(audioEmitter);
    }

    private IEnumerator<Wait> Rest(float seconds)
    {
        _sleepVfx.Play();
        _animator.SetTrigger(Sleep);
        yield return Wait.Seconds(seconds);
        _sleepVfx.Stop();
        _animator.SetTrigger(Ready);
    }
}
