namespace Tidemark.Game;

/// <summary>Shorter calls for some shakes.</summary>
public static partial class HapticServiceExtensions
{
    public static void DoLightImpact(this IHapticService service) => service.DoFeedback(HapticFeedbackType.LightImpact);

    public static void DoCustomFeedback(this IHapticService service, float amplitude, float frequency, HapticFeedbackType fallback) =>
        service.DoCustomFeedback(new HapticEmphasisOptions(amplitude, frequency), fallback);

    public static void StartContinuousFeedback(this IHapticService service, float amplitude, float frequency, float duration) =>
        service.StartContinuousFeedback(new HapticEmphasisContinuousOptions(amplitude, frequency, duration));
}
