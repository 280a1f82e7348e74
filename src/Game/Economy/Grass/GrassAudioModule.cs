namespace Tidemark.Game;

/// <summary>Lets the steps of a character rustle while he walks through grain.</summary>
public sealed class GrassAudioModule : Component
{
    public const string GrassTag = "Grass";
    public const float StayTime = 0.2f;                     // seconds for which one touch of the grass counts

    [Authored] private CharacterAudioEmitter _audioEmitter = null!;
    [Authored] private AudioClip _grassStepSfx = null!;
    [Authored] private StepFeedback.HapticType _grassStepHapticType = StepFeedback.HapticType.Grass;

    private AudioClip? _defaultSfx;
    private StepFeedback.HapticType _defaultHapticType;
    private bool _inGrass;
    private float _timer;

    protected override void OnCreated() => (_defaultSfx, _defaultHapticType) = (_audioEmitter.StepSfx, _audioEmitter.StepHapticType);

    protected override void OnTriggerEnter(Collider other) => Touch(other);
    protected override void OnTriggerStay(Collider other) => Touch(other);

    protected override void OnUpdate()
    {
        if (!_inGrass)
            return;
        _timer -= World.Clock.DeltaTime;
        if (_timer < 0)
            Change(false);
    }

    private void Touch(Collider other)
    {
        if (_inGrass || other.SceneObject.Tag != GrassTag)
            return;
        _timer = StayTime;
        Change(true);
    }

    private void Change(bool isInGrass)
    {
        _inGrass = _audioEmitter.IsOnGrass = isInGrass;
        _audioEmitter.StepSfx = isInGrass ? _grassStepSfx : _defaultSfx;
        _audioEmitter.StepHapticType = isInGrass ? _grassStepHapticType : _defaultHapticType;
    }
}
