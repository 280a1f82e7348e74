namespace Tidemark.Engine;

/// <summary>Tweens of opacity. Their target is the group or graphic that fades.</summary>
public static class FadeTweens
{
    public static Tween FadeTo(this Group group, float alpha, float seconds) =>
        group.World.Tweens.To(() => group.Alpha, value => group.Alpha = value, alpha, seconds).SetTarget(group);

    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        graphic.World.Tweens.To(() => graphic.Color.A, value => graphic.Color = graphic.Color with { A = value }, alpha, seconds).SetTarget(graphic);

    /// <summary>Changes size and opacity together: 1 lets a group pop up, 0 shrink away.</summary>
    public static Sequence AppendPop(this Sequence sequence, Group group, float value, float seconds, Ease ease) =>
        sequence.Append(group.Transform.ScaleTo(value, seconds).SetEase(ease)).Join(group.FadeTo(value, seconds).SetEase(ease));
}
