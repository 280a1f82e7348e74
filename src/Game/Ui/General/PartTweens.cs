using System.Numerics;

namespace Tidemark.Game;

/// <summary>How the parts of a large screen pop up one after another and shrink away again, also while the game is paused.</summary>
internal static class PartTweens
{
    public static Tween PopIn(this Component part, float duration, float delay = 0)
    {
        part.SceneObject.SetActive(true);
        part.World.Tweens.Kill(part.Transform);
        part.Transform.LocalScale = Vector3.Zero;
        return part.Transform.ScaleTo(1, duration).SetDelay(delay).SetEase(Ease.OutBack).SetUnscaled();
    }

    public static Tween PopOut(this Component part, float duration, float delay = 0)
    {
        part.World.Tweens.Kill(part.Transform);
        return part.Transform.ScaleTo(0, duration).SetDelay(delay).SetEase(Ease.InBack).SetUnscaled();
    }

    public static Tween FadeIn(this Group group, float duration, float delay = 0)
    {
        group.World.Tweens.Kill(group);
        group.Alpha = 0;
        return Fade(group, 1, duration, delay, Ease.OutQuad);
    }

    public static Tween FadeOut(this Group group, float duration, float delay = 0)
    {
        group.World.Tweens.Kill(group);
        return Fade(group, 0, duration, delay, Ease.InQuad);
    }

    private static Tween Fade(Group group, float alpha, float duration, float delay, Ease ease) =>
        group.FadeTo(alpha, duration).SetDelay(delay).SetEase(ease).SetUnscaled();
}
