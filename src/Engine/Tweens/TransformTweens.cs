using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Tweens that move, turn or scale an object. To end them early, give the transform of the object to <see cref="TweenSystem.Kill"/>.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform transform, Vector3 position, float seconds) =>
        transform.World.Tweens.To(() => transform.Position, value => transform.Position = value, position, seconds).SetTarget(transform);

    public static Tween LocalMoveTo(this Transform transform, Vector3 position, float seconds) =>
        transform.World.Tweens.To(() => transform.LocalPosition, value => transform.LocalPosition = value, position, seconds).SetTarget(transform);

    public static Tween ScaleTo(this Transform transform, Vector3 scale, float seconds) =>
        transform.World.Tweens.To(() => transform.LocalScale, value => transform.LocalScale = value, scale, seconds).SetTarget(transform);

    public static Tween ScaleTo(this Transform transform, float scale, float seconds) => transform.ScaleTo(new Vector3(scale), seconds);

    /// <summary>Turns to degrees about x, y and z, as seen in the world.</summary>
    /// <param name="full">Whether to turn through all the degrees between the present angle and the new one, even beyond 360, instead of the short way.</param>
    public static Tween TurnTo(this Transform transform, Vector3 degrees, float seconds, bool full = false) =>
        Turn(transform, () => transform.Rotation, value => transform.Rotation = value, degrees, seconds, full);

    /// <summary>Turns to degrees about x, y and z, as seen by the parent.</summary>
    /// <inheritdoc cref="TurnTo"/>
    public static Tween LocalTurnTo(this Transform transform, Vector3 degrees, float seconds, bool full = false) =>
        Turn(transform, () => transform.LocalRotation, value => transform.LocalRotation = value, degrees, seconds, full);

    /// <summary>Moves the object from its present place along a smooth curve through the points.</summary>
    public static Tween PathTo(this Transform transform, ReadOnlySpan<Vector3> points, float seconds)
    {
        Vector3[] stops = [.. points];
        SmoothPath? path = null;
        return transform.World.Tweens.To(() => 0f, share => transform.Position = (path ??= new SmoothPath([transform.Position, .. stops])).At(share), 1, seconds).SetTarget(transform);
    }

    private static Tween Turn(Transform transform, Func<Quaternion> get, Action<Quaternion> set, Vector3 degrees, float seconds, bool full)
    {
        if (full)
            return transform.World.Tweens.To(() => Vectors.Degrees(get()), value => set(Vectors.Turn(value)), degrees, seconds).SetTarget(transform);
        return transform.World.Tweens.Start(new ValueTween<Quaternion>(get, set, Quaternion.Slerp, Vectors.Turn(degrees), seconds)).SetTarget(transform);
    }
}
