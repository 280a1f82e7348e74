namespace Tidemark.Game;

/// <summary>Shows and hides groups on a canvas. <see cref="FadeTarget"/> describes the movements.</summary>
public static partial class GroupTweenExtensions
{
    public static FadeTarget ToFadeTarget(this Group target) => new FadeTarget(target.Transform, () => target.Alpha, alpha => target.Alpha = alpha, target);
}
