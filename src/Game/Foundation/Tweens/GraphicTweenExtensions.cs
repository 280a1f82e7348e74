using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows and hides graphics on a canvas. <see cref="FadeTarget"/> describes the movements.</summary>
public static class GraphicTweenExtensions
{
    public static FadeTarget ToFadeTarget(this Graphic target) =>
        new FadeTarget(target.Transform, () => target.Color.A, alpha => target.Color = target.Color.WithAlpha(alpha), target);

    public static Tween DOFade(this Outline outline, float endValue, float duration) =>
        outline.World.Tweens.To(() => outline.Color.A, alpha => outline.Color = outline.Color.WithAlpha(alpha), endValue, duration).SetTarget(outline);

    public static Tween DOFade(this Shadow shadow, float endValue, float duration) =>
        shadow.World.Tweens.To(() => shadow.Color.A, alpha => shadow.Color = shadow.Color.WithAlpha(alpha), endValue, duration).SetTarget(shadow);

    public static (Tween Move, Tween Alpha) DOShow(this Graphic target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShow(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha) DOHide(this Graphic target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOHide(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha, Tween Scale) DOShowFrom(this Graphic target, Vector3 position, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShowFrom(position, duration, ease, delay);
    public static (Tween Alpha, Sequence Bounce) DOShowBounce(this Graphic target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOShowBounce(duration, maxScale, delay);
    public static (Tween Alpha, Tween Scale) DOHideBounce(this Graphic target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOHideBounce(duration, maxScale, delay);
    public static (Tween Scale, Tween Alpha) DOShowDrop(this Graphic target, float duration, float scaleFrom = 1.2f, float delay = 0) =>
        target.ToFadeTarget().DOShowDrop(duration, scaleFrom, delay);
    public static (Tween Scale, Tween Alpha) DOShade(this Graphic target, float duration, float scaleTo = 1.5f, float delay = 0) =>
        target.ToFadeTarget().DOShade(duration, scaleTo, delay);
}
