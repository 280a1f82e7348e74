using System.Numerics;

namespace Tidemark.Game;

public static partial class GraphicTweenExtensions
{
    public static Tween DOFade(this Shadow shadow, float endValue, float duration) =>
        shadow.World.Tweens.To(() => shadow.Color.A, alpha => shadow.Color = shadow.Color.WithAlpha(alpha), endValue, duration).SetTarget(shadow);

    public static (Tween Move, Tween Alpha) DOShow(this Graphic target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShow(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha) DOHide(this Graphic target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOHide(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha, Tween Scale) DOShowFrom(this Graphic target, Vector3 position, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShowFrom(position, duration, ease, delay);
    public static (Tween Scale, Tween Alpha) DOShowDrop(this Graphic target, float duration, float scaleFrom = 1.2f, float delay = 0) =>
        target.ToFadeTarget().DOShowDrop(duration, scaleFrom, delay);
    public static (Tween Scale, Tween Alpha) DOShade(this Graphic target, float duration, float scaleTo = 1.5f, float delay = 0) =>
        target.ToFadeTarget().DOShade(duration, scaleTo, delay);
}
