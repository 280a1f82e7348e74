namespace Tidemark.Game;

/// <summary>The footfalls of a pet that carries the hero.</summary>
public sealed class MountStepsInvoker : Component
{
    [Authored] private StepFeedback _feedback = new();
    [Authored] private float _volume = 1;
    [Authored] private float _volumeOnGrass = 0.8f;
    [Authored] private float _minPitchOnGrass = 1;
    [Authored] private float _maxPitchOnGrass = 1;

    private CharacterAudioEmitter? _playerAudioEmitter;
    private bool _isOnGrass;
    private float _defaultVolume;
    private float _defaultMinPitch;
    private float _defaultMaxPitch;

    /// <summary>How fast the pet runs: 1 at full speed. A slow pet treads softly.</summary>
    public float SpeedFactor { get; set; }

    public void Init(CharacterAudioEmitter emitter)
    {
        _playerAudioEmitter = emitter;
        _defaultVolume = emitter.Volume;
    }

    // The walking animations call this whenever a foot comes down.
    public void Step()
    {
        if (_playerAudioEmitter is not { } emitter)
            return;
        _isOnGrass = emitter.IsOnGrass;
        (_feedback.MinPitch, _feedback.MaxPitch) = _isOnGrass ? (_minPitchOnGrass, _maxPitchOnGrass) : (_defaultMinPitch, _defaultMaxPitch);
        _feedback.Play(emitter.Source);
    }

    protected override void OnCreated() => (_defaultMinPitch, _defaultMaxPitch) = (_feedback.MinPitch, _feedback.MaxPitch);

    protected override void OnUpdate() => _playerAudioEmitter?.Volume = SpeedFactor * (_isOnGrass ? _volumeOnGrass : _volume);

    protected override void OnDisabled()
    {
        if (_playerAudioEmitter.IsAlive())
            _playerAudioEmitter.Volume = _defaultVolume;
        _playerAudioEmitter = null;
    }
}
