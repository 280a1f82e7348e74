namespace Tidemark.Game;

/// <summary>How a footfall sounds, and how the device vibrates with it.</summary>
public sealed class StepFeedback
{
    [Authored] private float _defaultPitch = 1;

    public enum HapticType
    {
        None = 0,
        HumanoidStep = 1,
        MountSoftStep = 2,
        MountSharpStep = 3,
        MountFlop = 4,
        Grass = 5,
        StoneGolem = 6,
    }

    [field: Authored(IsMain = true)] public AudioClip? StepSfx { get; set; }
    [field: Authored] public HapticType StepHapticType { get; set; }

    /// <summary>Each step has a pitch between this and <see cref="MaxPitch"/>.</summary>
    [field: Authored] public float MinPitch { get; set; } = 1;
    [field: Authored] public float MaxPitch { get; set; } = 1;

    public bool HasSound => StepSfx is not null;
    public bool HasHaptic => StepHapticType != HapticType.None;

    public void ApplyDefaultPitch(AudioSource source) => source.Pitch = _defaultPitch;
    public void ApplyRandomizedPitch(AudioSource source) => source.Pitch = source.World.Random.Range(MinPitch, MaxPitch);

    /// <param name="source">The quieter the source, the weaker the device vibrates.</param>
    public void Play(AudioSource? source)
    {
        if (source is null)
            return;
        if (HasSound)
        {
            ApplyRandomizedPitch(source);
            source.PlayOnce(StepSfx);
        }
        if (HasHaptic)
            Shake(source.Volume);
    }

    private void Shake(float volume)
    {
        var (amplitude, frequency) = StepHapticType switch
        {
            HapticType.HumanoidStep => (0.04f, 0.25f),
            HapticType.MountSoftStep => (0.08f, 0.25f),
            HapticType.MountFlop => (0.1f, 0),
            HapticType.Grass => (0.05f, 0.03f),
            _ => (0.1f, 0.55f),
        };
        if (StepHapticType == HapticType.StoneGolem)
            GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.GolemStep);
        ServiceNullableSingleton<IHapticService>.Instance?.DoCustomFeedback(amplitude * volume, frequency, HapticFeedbackType.None);
    }
}
