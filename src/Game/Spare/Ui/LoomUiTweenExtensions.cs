using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows and hides controls in the same ways as <see cref="FadeTarget"/>.</summary>
public static class LoomUiTweenExtensions
{
    public static FadeTarget ToFadeTarget(this ILoomUi target) =>
        new FadeTarget(target.Transform, () => target.alpha, alpha => target.alpha = alpha, target as EngineObject ?? target.Transform);

    public static Tween DOFade(this ILoomUi target, float endValue, float duration)
    {
        var fading = target.ToFadeTarget();
        return fading.Transform.World.Tweens.To(fading.GetAlpha, fading.SetAlpha, endValue, duration).SetTarget(fading.Id);
    }

    public static (Tween Move, Tween Alpha) DOShow(this ILoomUi target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShow(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha) DOHide(this ILoomUi target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOHide(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha, Tween Scale) DOShowFrom(this ILoomUi target, Vector3 position, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShowFrom(position, duration, ease, delay);
    public static (Tween Alpha, Sequence Bounce) DOShowBounce(this ILoomUi target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOShowBounce(duration, maxScale, delay);
    public static (Tween Alpha, Tween Scale) DOHideBounce(this ILoomUi target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOHideBounce(duration, maxScale, delay);
    public static (Tween Scale, Tween Alpha) DOShowDrop(this ILoomUi target, float duration, float scaleFrom = 1.2f, float delay = 0) =>
        target.ToFadeTarget().DOShowDrop(duration, scaleFrom, delay);
    public static (Tween Scale, Tween Alpha) DOShade(this ILoomUi target, float duration, float scaleTo = 1.5f, float delay = 0) =>
        target.ToFadeTarget().DOShade(duration, scaleTo, delay);
}
