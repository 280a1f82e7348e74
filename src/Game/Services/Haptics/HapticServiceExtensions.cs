namespace Tidemark.Game;

/// <summary>Short forms for the most common shakes.</summary>
public static partial class HapticServiceExtensions
{
    public static void DoLightImpact(this IHapticService service) => service.DoFeedback(HapticFeedbackType.LightImpact);

    public static void StartContinuousFeedback(this IHapticService service, float amplitude, float frequency, float duration) =>
        service.StartContinuousFeedback(new HapticEmphasisContinuousOptions(amplitude, frequency, duration));
}
