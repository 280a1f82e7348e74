using System.Numerics;

namespace Tidemark.Game;

public static partial class TweenExtensions
{
    /// <summary>Rocks the object to both sides without end.</summary>
    /// <param name="value">Degrees to each side.</param>
    /// <param name="speed">Seconds from upright to one side.</param>
    public static Sequence DOShakeInfinite(this Transform transform, float value, float speed) =>
        WithoutEnd(Begin(transform).AppendShake(transform, value, _ => speed));

    /// <summary>Lets the object grow and shrink without end.</summary>
    /// <param name="value">How far the scale goes above and below 1.</param>
    /// <param name="speed">Seconds from a scale of 1 to the largest one.</param>
    public static Sequence DOBounceInfinite(this Transform transform, float value, float speed) =>
        WithoutEnd(Begin(transform).AppendPulse(transform, value, _ => speed));

    /// <summary>Blinks softly without end.</summary>
    /// <param name="speed">Seconds to fade in, and again to fade out.</param>
    public static Sequence DOFadeInfinite(this Graphic graphic, float speed)
    {
        var target = graphic.ToFadeTarget();
        var tweens = graphic.World.Tweens;
        var blinking = Begin(graphic)
            .Append(tweens.To(target.GetAlpha, target.SetAlpha, 1, speed).SetEase(Ease.OutSine))
            .Append(tweens.To(target.GetAlpha, target.SetAlpha, 0, speed).SetEase(Ease.InSine));
        blinking.SetLoops(-1);
        return blinking;
    }

    /// <summary>Rocks a number of times, mostly stronger each time.</summary>
    /// <param name="value">What the swings grow towards, in degrees or as a change of the scale.</param>
    /// <param name="minSpeed">Seconds for a quarter of a swing without strength.</param>
    /// <param name="maxSpeed">Seconds for a quarter of a swing of full strength.</param>
    /// <param name="startingLerp">The strength of the first swing, from 0 to 1.</param>
    public static Sequence DOShakeLoops(this Transform transform, float value, float minSpeed, float maxSpeed, int loops, float startingLerp = 0) =>
        Repeat(transform, AppendShake, value, minSpeed, maxSpeed, loops, startingLerp);

    /// <summary>Pulses a number of times, mostly stronger each time.</summary>
    /// <inheritdoc cref="DOShakeLoops"/>
    public static Sequence DOBounceLoops(this Transform transform, float value, float minSpeed, float maxSpeed, int loops, float startingLerp = 0) =>
        Repeat(transform, AppendPulse, value, minSpeed, maxSpeed, loops, startingLerp);

    private static Sequence Repeat(
        Transform transform, Func<Sequence, Transform, float, Func<int, float>, Sequence> append, float value, float minSpeed, float maxSpeed, int loops, float startingLerp)
    {
        var start = startingLerp.Clamp01();
        var sequence = Begin(transform);
        for (var i = 0; i < loops; i++)
        {
            var first = 4 * i;
            append(sequence, transform, value * Share(i, loops), quarter => float.Lerp(minSpeed, maxSpeed, Share(first + quarter, 4 * loops)));
        }
        return sequence;

        float Share(int step, int steps) => start + (1 - start) * step / steps;
    }

    private static Sequence AppendShake(this Sequence sequence, Transform transform, float degrees, Func<int, float> seconds)
    {
        return sequence
            .Append(Turn(degrees, 0).SetEase(Ease.OutSine)).Append(Turn(0, 1).SetEase(Ease.InSine))
            .Append(Turn(-degrees, 2).SetEase(Ease.OutSine)).Append(Turn(0, 3).SetEase(Ease.InSine));

        Tween Turn(float angle, int quarter) => transform.TurnTo(new Vector3(0, 0, angle), seconds(quarter));
    }

    private static Sequence AppendPulse(this Sequence sequence, Transform transform, float growth, Func<int, float> seconds) => sequence
        .Append(transform.ScaleTo(1 + growth, seconds(0)).SetEase(Ease.OutSine)).Append(transform.ScaleTo(1, seconds(1)).SetEase(Ease.InSine))
        .Append(transform.ScaleTo(1 - growth, seconds(2)).SetEase(Ease.OutSine)).Append(transform.ScaleTo(1, seconds(3)).SetEase(Ease.InSine));

    private static Sequence WithoutEnd(Sequence sequence)
    {
        sequence.SetLoops(-1).SetUnscaled();
        return sequence;
    }
}
