using System.Numerics;

namespace Tidemark.Game;

public static partial class GroupTweenExtensions
{
    public static (Tween Move, Tween Alpha) DOShow(this Group target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShow(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha) DOHide(this Group target, Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOHide(shift, duration, ease, delay);
    public static (Tween Move, Tween Alpha, Tween Scale) DOShowFrom(this Group target, Vector3 position, float duration, Ease ease = Ease.Linear, float delay = 0) =>
        target.ToFadeTarget().DOShowFrom(position, duration, ease, delay);
    public static (Tween Alpha, Sequence Bounce) DOShowBounce(this Group target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOShowBounce(duration, maxScale, delay);
    public static (Tween Alpha, Tween Scale) DOHideBounce(this Group target, float duration, float maxScale = 1.1f, float delay = 0) =>
        target.ToFadeTarget().DOHideBounce(duration, maxScale, delay);
    public static (Tween Scale, Tween Alpha) DOShowDrop(this Group target, float duration, float scaleFrom = 1.2f, float delay = 0) =>
        target.ToFadeTarget().DOShowDrop(duration, scaleFrom, delay);
    public static (Tween Scale, Tween Alpha) DOShade(this Group target, float duration, float scaleTo = 1.5f, float delay = 0) =>
        target.ToFadeTarget().DOShade(duration, scaleTo, delay);
}
