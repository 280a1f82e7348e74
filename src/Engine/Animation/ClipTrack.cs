using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The keyframes of one joint. The keys are seconds from the start of the clip.</summary>
public sealed class ClipTrack
{
    /// <summary>The rotation in degrees about x, y and z.</summary>
    [field: Authored] public Dictionary<float, Vector3> Turn { get; private set; } = [];

    /// <summary>The movement in metres.</summary>
    [field: Authored] public Dictionary<float, Vector3> Move { get; private set; } = [];

    /// <summary>Factors for the joint's size. Things that hang on it move along but keep their own size.</summary>
    [field: Authored] public Dictionary<float, Vector3> Size { get; private set; } = [];

    internal JointPose At(float time) => new(Vectors.Turn(Sample(Turn, time)), Sample(Move, time), SizeAt(time));

    /// <summary>The mirrored pose, for the joint on the other side.</summary>
    internal JointPose MirroredAt(float time) =>
        new(Vectors.Turn(Sample(Turn, time) * new Vector3(1, -1, -1)), Sample(Move, time) * new Vector3(-1, 1, 1), SizeAt(time));

    private Vector3 SizeAt(float time) => Size.Count == 0 ? Vector3.One : Sample(Size, time);

    private static Vector3 Sample(Dictionary<float, Vector3> keys, float time)
    {
        var (before, after) = ((Time: float.MinValue, Value: Vector3.Zero), (Time: float.MaxValue, Value: Vector3.Zero));
        foreach (var (at, value) in keys)
        {
            if (at <= time && at >= before.Time)
                before = (at, value);
            if (at > time && at < after.Time)
                after = (at, value);
        }
        if (before.Time == float.MinValue)
            return after.Value;
        if (after.Time == float.MaxValue)
            return before.Value;
        var share = (time - before.Time) / (after.Time - before.Time);
        return Vector3.Lerp(before.Value, after.Value, share * share * (3 - 2 * share));
    }
}
