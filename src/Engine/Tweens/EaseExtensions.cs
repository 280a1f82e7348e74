namespace Tidemark.Engine;

public static class EaseExtensions
{
    /// <summary>With this factor <see cref="Ease.OutBack"/> goes beyond its end by a tenth of the way.</summary>
    private const float Overshoot = 1.70158f;

    /// <summary>The share of the way that is done after a share of the time.</summary>
    public static float At(this Ease ease, float time) => ease switch
    {
        Ease.InSine or Ease.InQuad or Ease.InCubic or Ease.InQuart or Ease.InQuint or Ease.InExpo or Ease.InBack => In(ease, time),
        Ease.OutSine => 1 - In(Ease.InSine, 1 - time),
        Ease.OutQuad => 1 - In(Ease.InQuad, 1 - time),
        Ease.OutCubic => 1 - In(Ease.InCubic, 1 - time),
        Ease.OutQuart => 1 - In(Ease.InQuart, 1 - time),
        Ease.OutQuint => 1 - In(Ease.InQuint, 1 - time),
        Ease.OutExpo => 1 - In(Ease.InExpo, 1 - time),
        Ease.OutBack => 1 - In(Ease.InBack, 1 - time),
        Ease.InOutSine => Both(Ease.InSine, time),
        Ease.InOutQuad => Both(Ease.InQuad, time),
        Ease.InOutCubic => Both(Ease.InCubic, time),
        Ease.InOutQuart => Both(Ease.InQuart, time),
        Ease.InOutQuint => Both(Ease.InQuint, time),
        Ease.InOutExpo => Both(Ease.InExpo, time),
        Ease.InOutBack => Both(Ease.InBack, time),
        Ease.OutBounce => Bounce(time),
        _ => time,
    };

    private static float In(Ease ease, float t) => ease switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        _ => t * t * ((Overshoot + 1) * t - Overshoot),
    };

    /// <summary>Runs a whole ease in the first half of the time, and its mirror image in the second.</summary>
    private static float Both(Ease start, float t) => t < 0.5f ? In(start, 2 * t) / 2 : 1 - In(start, 2 - 2 * t) / 2;

    private static float Bounce(float t)
    {
        const float Width = 2.75f, Height = 7.5625f;
        // Four arcs, each smaller than the one before.
        var (middle, floor) = t < 1 / Width ? (0f, 0f)
            : t < 2 / Width ? (1.5f / Width, 0.75f)
            : t < 2.5f / Width ? (2.25f / Width, 0.9375f)
            : (2.625f / Width, 0.984375f);
        return Height * (t - middle) * (t - middle) + floor;
    }
}
