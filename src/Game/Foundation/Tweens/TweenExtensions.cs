using System.Numerics;

namespace Tidemark.Game;

/// <summary>Ready-made movements. With <c>SetUnscaled</c> they go on while the game is paused.</summary>
public static partial class TweenExtensions
{
    /// <summary>Grows or shrinks for a moment, and goes back to size 1.</summary>
    public static Sequence DOBounceSimple(this Transform transform, float maxScale, float duration, float delay = 0) =>
        transform.DOBounceSimple(new Vector3(maxScale), Vector3.One, duration, delay);

    /// <inheritdoc cref="DOBounceSimple(Transform, float, float, float)"/>
    public static Sequence DOBounceSimple(this Transform transform, Vector3 maxScale, float duration, float delay = 0) =>
        transform.DOBounceSimple(maxScale, Vector3.One, duration, delay);

    /// <summary>Grows or shrinks for a moment, and then takes a given size.</summary>
    public static Sequence DOBounceSimple(this Transform transform, Vector3 maxScale, Vector3 initialScale, float duration, float delay = 0) => Begin(transform)
        .AppendInterval(delay)
        .Append(transform.ScaleTo(maxScale, duration / 2))
        .Append(transform.ScaleTo(initialScale, duration / 2));

    /// <inheritdoc cref="DOBounceSimple(Transform, Vector3, Vector3, float, float)"/>
    public static Sequence DOBounceSimple(this Transform transform, float maxScale, Vector3 initialScale, float duration, float delay = 0) =>
        transform.DOBounceSimple(new Vector3(maxScale), initialScale, duration, delay);

    /// <summary>Pops up: grows a little too far, and settles at its own size.</summary>
    /// <param name="inPart">The share of the time that the growing takes.</param>
    public static Sequence DOBounce(this Transform transform, float minScale, float maxScale, float duration, float inPart = 0.5f, float delay = 0)
    {
        var scale = transform.LocalScale;
        transform.LocalScale = new Vector3(minScale);
        return Begin(transform)
            .AppendInterval(delay)
            .Append(transform.ScaleTo(scale * maxScale, duration * inPart).SetEase(Ease.InQuad))
            .Append(transform.ScaleTo(scale, duration - duration * inPart).SetEase(Ease.OutBack));
    }

    /// <summary>Comes to its place from another position in the same parent, and grows on the way.</summary>
    public static (Tween Move, Tween Scale) DOShowFrom(this Transform transform, Vector3 position, float duration, Ease ease = Ease.Linear, float delay = 0)
    {
        var (place, scale) = (transform.LocalPosition, transform.LocalScale);
        transform.LocalPosition = position;
        transform.LocalScale = new Vector3(0.1f);
        return (transform.LocalMoveTo(place, duration).SetEase(ease).SetDelay(delay), transform.ScaleTo(scale, duration).SetEase(ease).SetDelay(delay));
    }

    /// <summary>Flies to another place on a slightly curved way.</summary>
    /// <param name="arcDirection">The side to which the way bends, by its sign; 0 for a random side.</param>
    /// <param name="arcFlexion">How far the way bends; 0 for a random distance.</param>
    public static Tween DOFlyTo(this Transform transform, Vector3 endValue, float duration, float arcDirection = 0, float arcFlexion = 0)
    {
        var random = transform.World.Random;
        if (arcDirection == 0)
            arcDirection = random.Value() > 0.5f ? -1 : 1;
        if (arcFlexion == 0)
            arcFlexion = random.Range(0.03f, 0.3f);
        var start = transform.Position;
        var way = endValue - start;
        var side = Vectors.Direction(new Vector3(-way.Y * arcDirection, way.X * arcDirection, 0));
        var middle = (start + way / 2 + side * arcFlexion) with { Z = start.Z };
        return transform.PathTo([middle, endValue], duration);
    }

    public static void SetId(this (Tween, Tween) pair, object id)
    {
        pair.Item1.SetId(id);
        pair.Item2.SetId(id);
    }

    /// <summary>Stops a tween where it is and clears its variable. False when the variable was empty.</summary>
    public static bool TryKill<T>(ref T? tween) where T : Tween
    {
        if (tween is null)
            return false;
        tween.Kill();
        tween = null;
        return true;
    }

    private static Sequence Begin(EngineObject target)
    {
        var sequence = World.Current.Tweens.Sequence();
        sequence.SetTarget(target);
        return sequence;
    }
}
