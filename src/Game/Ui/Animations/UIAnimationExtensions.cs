using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets parts of the interface come and go. They do so even while the game is paused, unless a method says otherwise.</summary>
public static class UIAnimationExtensions
{
    private const float GrowTime = 0.2f;

    /// <summary>Lets a part fade in and grow to its size.</summary>
    /// <param name="time">Seconds of the fading. The growing has its own time.</param>
    public static Sequence ShowCanvasGroup(this Group group, float delay = 0, float time = GrowTime, bool animated = true, bool onlyAlpha = false)
    {
        var sequence = Begin(group);
        sequence.SetUnscaled();
        sequence.AppendInterval(delay);
        if (!animated)
            return sequence.AppendCallback(() => Set(group, 1, onlyAlpha));
        sequence.Append(group.FadeTo(1, time).SetEase(Ease.OutBack));
        return onlyAlpha ? sequence : sequence.Join(group.Transform.ScaleTo(1, GrowTime).SetEase(Ease.OutBack));
    }

    /// <summary>Lets a part fade in with a little bounce. The delay and the bounce stand still while the game is paused.</summary>
    public static Sequence ShowCanvasGroup(this Group group, float maxScale, float minScale, float delay, float time, bool animated)
    {
        var sequence = Begin(group).AppendInterval(delay);
        return sequence.AppendCallback(() =>
        {
            if (!animated)
            {
                Set(group, 1, false);
                return;
            }
            group.Transform.LightBounce(1, maxScale, minScale, 0, time);
            group.FadeTo(1, 2 * time).SetEase(Ease.OutBack).SetUnscaled();
        });
    }

    /// <summary>Lets a part shrink and fade out. The delay stands still while the game is paused.</summary>
    public static Sequence HideCanvasGroup(this Group group, float delay = 0, float time = GrowTime, bool animated = true, bool onlyAlpha = false)
    {
        var sequence = Begin(group).AppendInterval(delay);
        return sequence.AppendCallback(() =>
        {
            if (!animated)
            {
                Set(group, 0, onlyAlpha);
                return;
            }
            group.FadeTo(0, time).SetEase(Ease.InBack).SetUnscaled();
            if (!onlyAlpha)
                group.Transform.ScaleTo(0, time).SetEase(Ease.InBack).SetTarget(group).SetUnscaled();
        });
    }

    /// <summary>Lets a part change to <paramref name="maxScale"/>, then to <paramref name="minScale"/>, and back to its size. Without SetUnscaled the part waits while the game is paused.</summary>
    /// <param name="delay">Seconds before each round.</param>
    /// <param name="time">Seconds to the first scale, and as many again to the second.</param>
    /// <param name="callBack">Called after each round.</param>
    public static Sequence LightBounce(this Transform transform, int times, float maxScale, float minScale, float delay, float time, Action? callBack = null)
    {
        var sequence = transform.World.Tweens.Sequence().AppendInterval(delay)
            .Append(transform.ScaleTo(maxScale, time).SetEase(Ease.OutQuad))
            .Append(transform.ScaleTo(minScale, time).SetEase(Ease.InQuad))
            .Append(transform.ScaleTo(1, time / 2).SetEase(Ease.OutQuad));
        if (callBack is not null)
            sequence.AppendCallback(callBack);
        sequence.SetTarget(transform).SetLoops(times);
        return sequence;
    }

    public static void ShowText(this Text text, float time = GrowTime, bool animated = true)
    {
        text.World.Tweens.Kill(text);
        if (animated)
        {
            FadeText(text, 1, time, Ease.OutBack);
            text.Transform.ShowTransform(time);
            return;
        }
        text.World.Tweens.Kill(text.Transform);
        text.Color = text.Color.WithAlpha(1);
        text.Transform.LocalScale = Vector3.One;
    }

    public static void HideText(this Text text, float time = GrowTime)
    {
        text.World.Tweens.Kill(text);
        FadeText(text, 0, time, Ease.InBack);
        text.Transform.HideTransform(time);
    }

    public static Tween ShowTransform(this Transform transform, float time = GrowTime) => Scale(transform, 1, time, Ease.OutBack);
    public static Tween HideTransform(this Transform transform, float time = GrowTime) => Scale(transform, 0, time, Ease.InBack);

    private static Sequence Begin(Group group)
    {
        group.World.Tweens.Kill(group);
        var sequence = group.World.Tweens.Sequence();
        sequence.SetTarget(group);
        return sequence;
    }

    private static void Set(Group group, float value, bool onlyAlpha)
    {
        group.Alpha = value;
        if (!onlyAlpha)
            group.Transform.LocalScale = new Vector3(value);
    }

    private static void FadeText(Text text, float alpha, float time, Ease ease) =>
        text.FadeTo(alpha, time).SetEase(ease).SetUnscaled();

    private static Tween Scale(Transform transform, float scale, float time, Ease ease)
    {
        transform.World.Tweens.Kill(transform);
        return transform.ScaleTo(scale, time).SetEase(ease).SetUnscaled();
    }
}
