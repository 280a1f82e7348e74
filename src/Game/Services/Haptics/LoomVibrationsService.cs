namespace Tidemark.Game;

/// <summary>Shakes a device that has a fixed set of vibrations.</summary>
public abstract class LoomVibrationsService : IHapticServiceModule
{
    public static LoomVibrationsService Instance => ServiceSingleton<LoomVibrationsService>.Instance;

    public virtual bool IsEnabled { get; set; } = true;
    public abstract bool IsAnyVibrationAvailable { get; }

    public virtual void DoFeedback(HapticFeedbackType type)
    {
        if (!IsEnabled)
            return;
        PlayVibrationImpl(type switch
        {
            HapticFeedbackType.SoftLightImpact => VibrationType.ImpactSoft,
            HapticFeedbackType.MediumImpact => VibrationType.ImpactMedium,
            HapticFeedbackType.HeavyImpact or HapticFeedbackType.RigidImpact => VibrationType.ImpactHeavy,
            HapticFeedbackType.Success => VibrationType.NotificationSuccess,
            HapticFeedbackType.Failure => VibrationType.NotificationError,
            HapticFeedbackType.Selection => VibrationType.Selection,
            _ => VibrationType.ImpactLight,
        });
    }

    public abstract bool IsVibrationAvailable(VibrationType type);

    public void PlayVibration(VibrationType type)
    {
        if (IsEnabled && type != VibrationType.None)
            PlayVibrationImpl(type);
    }

    public virtual void Run() { }

    protected abstract void PlayVibrationImpl(VibrationType type);
}
