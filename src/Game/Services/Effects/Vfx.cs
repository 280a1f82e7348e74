namespace Tidemark.Game;

/// <summary>An effect of particles, which may have a sound.</summary>
public class Vfx : Component
{
    [Authored] private ParticleSystem? _mainSystem;
    [Authored] private bool _playOnEnable;
    [Authored] private List<AudioClip> _customClips = [];
    [Authored] private AudioSource? _audioSource;

    private Action? _stopped;

    /// <summary>Raised when the last particle is gone.</summary>
    public event Action? ParticleStopped;

    public ParticleSystem? MainSystem => _mainSystem;

    public void Play()
    {
        _mainSystem?.Clear();
        _mainSystem?.Play();
        if (_audioSource is null)
            return;
        if (_customClips.Count > 0)
            _audioSource.Clip = _customClips.GetRandom();
        _audioSource.Play();
    }

    /// <summary>Stops the emission. Particles that are already there fly on.</summary>
    /// <param name="callback">Called when the last particle is gone. Give it only while the effect plays.</param>
    public void Stop(Action? callback = null)
    {
        if (_mainSystem is null)
            return;
        _stopped += callback;
        _mainSystem.Stop();
    }

    /// <summary>Colours the particles that are still to come, also those of effects on child objects.</summary>
    public void SetStartedColorRecurcively(Color color)
    {
        foreach (var system in _mainSystem?.GetComponentsInChildren<ParticleSystem>(includeInactive: true) ?? [])
            system.StartColor = color;
    }

    /// <summary>Moves the effect with the speed and direction that the body has now.</summary>
    public void ApplyVelocityFrom(RigidBody? rigidbody)
    {
        if (rigidbody is null || _mainSystem is null)
            return;
        var seconds = _mainSystem.Lifetime;
        Transform.MoveTo(Transform.Position + rigidbody.Velocity * seconds, seconds).SetEase(Ease.Linear).SetId(this);
    }

    protected override void OnCreated()
    {
        if (_mainSystem is not null)
            _mainSystem.Stopped += OnStopped;
    }

    protected override void OnEnabled()
    {
        if (_playOnEnable)
            Play();
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void OnStopped()
    {
        ParticleStopped?.Invoke();
        var stopped = _stopped;
        _stopped = null;
        stopped?.Invoke();
    }
}
