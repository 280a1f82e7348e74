namespace Tidemark.Game;

/// <summary>Where the sounds of a character come from. His animations call <see cref="Step"/> when a foot comes down.</summary>
public sealed class CharacterAudioEmitter : Component
{
    [Authored(IsMain = true)] private AudioSource? _audioSource;
    [Authored] private StepFeedback _feedback = new();

    public AudioSource? Source => _audioSource;
    public float Volume { get => _audioSource?.Volume ?? 0; set => _audioSource?.Volume = value; }

    /// <summary>The sound of a step on the present ground.</summary>
    public AudioClip? StepSfx { get => _feedback.StepSfx; set => _feedback.StepSfx = value; }
    public StepFeedback.HapticType StepHapticType { get => _feedback.StepHapticType; set => _feedback.StepHapticType = value; }

    /// <summary>Whether the character walks through tall grass.</summary>
    public bool IsOnGrass { get; set; }

    public void Step() => PlayStandardStepFeedback();
    public void PlayStandardStepFeedback() => _feedback.Play(_audioSource);

    public void ResetPitch()
    {
        if (_audioSource is not null)
            _feedback.ApplyDefaultPitch(_audioSource);
    }

    public void RandomizePitch()
    {
        if (_audioSource is not null)
            _feedback.ApplyRandomizedPitch(_audioSource);
    }

    protected override void OnCreated()
    {
        if (SoundFennelger.Instance?.SfxGroup is { } group)
            _audioSource?.Output = group;
    }
}
