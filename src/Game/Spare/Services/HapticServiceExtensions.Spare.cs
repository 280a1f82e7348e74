namespace Tidemark.Game;

public static partial class HapticServiceExtensions
{
    public static void DoFeedback(this IHapticService service) => service.DoFeedback(HapticFeedbackType.LightImpact);

    /// <param name="skipIfNotSupported">Whether a device that cannot shake softly does nothing.</param>
    public static void DoSoftImpact(this IHapticService service, bool skipIfNotSupported = false) =>
        service.DoFeedback(skipIfNotSupported ? HapticFeedbackType.SoftNoneImpact : HapticFeedbackType.SoftLightImpact);
    public static void DoMediumImpact(this IHapticService service) => service.DoFeedback(HapticFeedbackType.MediumImpact);
    public static void DoHeavyImpact(this IHapticService service) => service.DoFeedback(HapticFeedbackType.HeavyImpact);
    public static void DoRigidImpact(this IHapticService service) => service.DoFeedback(HapticFeedbackType.RigidImpact);
    public static void DoSuccess(this IHapticService service) => service.DoFeedback(HapticFeedbackType.Success);
    public static void DoFailure(this IHapticService service) => service.DoFeedback(HapticFeedbackType.Failure);
    public static void DoSelection(this IHapticService service) => service.DoFeedback(HapticFeedbackType.Selection);

    public static void UpdateContinuousFeedback(this IHapticService service, float amplitude, float frequency) =>
        service.UpdateContinuousFeedback(new HapticEmphasisOptions(amplitude, frequency));

    /// <param name="interval">Seconds between two shakes. With 0 the device does not shake.</param>
    public static void DoMultipleFeedback(this IHapticService service, HapticFeedbackType type, int count, float interval, string? tag = null) =>
        service.DoMultipleFeedback(new HapticMultipleFeedbackOptions(type, count, interval, tag));

    public static void DoMultipleFeedback(this IHapticService service, HapticFeedbackType type, int count, string? tag = null) =>
        service.DoMultipleFeedback(type, count, 0, tag);

    /// <inheritdoc cref="DoMultipleFeedback(IHapticService, HapticFeedbackType, int, float, string)"/>
    public static void DoInfiniteFeedback(this IHapticService service, HapticFeedbackType type, float interval, string? tag = null) =>
        service.DoMultipleFeedback(type, -1, interval, tag);

    public static void DoInfiniteFeedback(this IHapticService service, HapticFeedbackType type, string? tag = null) => service.DoInfiniteFeedback(type, 0, tag);

    public static void StopInfiniteFeedback(this IHapticService service, string? tag = null) => service.StopMultipleFeedback(tag);
}
