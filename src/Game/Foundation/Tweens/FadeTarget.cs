using System.Numerics;

namespace Tidemark.Game;

/// <summary>An element that can be shown and hidden with an animation.</summary>
public readonly record struct FadeTarget(Transform Transform, Func<float> GetAlpha, Action<float> SetAlpha, EngineObject Id)
{
    private const float SmallScale = 0.1f;

    /// <summary>Slides in from beside its place, even while the game is paused.</summary>
    public (Tween Move, Tween Alpha) DOShow(Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0)
    {
        var place = Transform.LocalPosition;
        Transform.LocalPosition = place + shift;
        SetAlpha(0);
        return (
            Transform.LocalMoveTo(place, duration).SetEase(ease).SetDelay(delay).SetUnscaled(),
            Fade(1, duration, ease, delay).SetTarget(Transform).SetUnscaled());
    }

    /// <summary>Slides out, even while the game is paused, and is then back at its old place.</summary>
    public (Tween Move, Tween Alpha) DOHide(Vector3 shift, float duration, Ease ease = Ease.Linear, float delay = 0)
    {
        var (transform, place) = (Transform, Transform.LocalPosition);
        return (
            transform.LocalMoveTo(place + shift, duration).SetEase(ease).SetDelay(delay).SetUnscaled().OnCompleted(() => transform.LocalPosition = place),
            Fade(0, duration, ease, delay).SetTarget(transform).SetUnscaled());
    }

    /// <summary>Grows out of another place, such as the button that opened it.</summary>
    public (Tween Move, Tween Alpha, Tween Scale) DOShowFrom(Vector3 position, float duration, Ease ease = Ease.Linear, float delay = 0)
    {
        SetAlpha(0);
        var (move, scale) = Transform.DOShowFrom(position, duration, ease, delay);
        return (move, Fade(1, duration, ease, delay).SetTarget(Transform), scale);
    }

    /// <summary>Pops up: grows from small to a little too large, then settles.</summary>
    public (Tween Alpha, Sequence Bounce) DOShowBounce(float duration, float maxScale = 1.1f, float delay = 0)
    {
        SetAlpha(0);
        var alpha = Fade(1, duration, Ease.OutQuad, delay).SetTarget(Id);
        var bounce = Transform.DOBounce(SmallScale, maxScale, duration, 0.5f, delay);
        bounce.SetTarget(Id);
        return (alpha, bounce);
    }

    /// <summary>Swells a little and shrinks away.</summary>
    /// <param name="maxScale">Has no effect here.</param>
    public (Tween Alpha, Tween Scale) DOHideBounce(float duration, float maxScale = 1.1f, float delay = 0) => (
        Fade(0, duration, Ease.InExpo, delay).SetTarget(Id),
        Transform.ScaleTo(SmallScale, duration).SetEase(Ease.InBack).SetDelay(delay).SetTarget(Id));

    /// <summary>Appears too large and shrinks to size 1, as if it dropped.</summary>
    public (Tween Scale, Tween Alpha) DOShowDrop(float duration, float scaleFrom = 1.2f, float delay = 0)
    {
        Transform.LocalScale = new Vector3(scaleFrom);
        SetAlpha(0);
        return (
            Transform.ScaleTo(1, duration).SetEase(Ease.OutBounce).SetDelay(delay).SetTarget(Id),
            Fade(1, duration, Ease.OutCubic, delay).SetTarget(Id));
    }

    /// <summary>Grows and fades away like a ring in the water.</summary>
    public (Tween Scale, Tween Alpha) DOShade(float duration, float scaleTo = 1.5f, float delay = 0)
    {
        var (transform, scale) = (Transform, Transform.LocalScale);
        return (
            transform.ScaleTo(scaleTo, duration).SetEase(Ease.OutQuart).SetDelay(delay).OnCompleted(() => transform.LocalScale = scale),
            Fade(0, duration, Ease.OutCubic, delay).SetTarget(transform));
    }

    private Tween Fade(float alpha, float duration, Ease ease, float delay) =>
        Transform.World.Tweens.To(GetAlpha, SetAlpha, alpha, duration).SetEase(ease).SetDelay(delay);
}
