namespace Tidemark.Game;

/// <summary>Shows and hides graphics on a canvas. <see cref="FadeTarget"/> describes the movements.</summary>
public static partial class GraphicTweenExtensions
{
    public static FadeTarget ToFadeTarget(this Graphic target) =>
        new FadeTarget(target.Transform, () => target.Color.A, alpha => target.Color = target.Color.WithAlpha(alpha), target);

    public static Tween DOFade(this Outline outline, float endValue, float duration) =>
        outline.World.Tweens.To(() => outline.Color.A, alpha => outline.Color = outline.Color.WithAlpha(alpha), endValue, duration).SetTarget(outline);

    public static (Tween Alpha, Sequence Bounce) DOShowBounce(this Graphic target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOShowBounce(duration, maxScale, delay);

    public static (Tween Alpha, Tween Scale) DOHideBounce(this Graphic target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOHideBounce(duration, maxScale, delay);
}
