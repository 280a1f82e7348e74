using System.Numerics;

namespace Tidemark.Engine;

/// <summary>How a joint has moved from its place in the unposed model: a rotation, metres of movement and a scale.</summary>
internal readonly record struct JointPose(Quaternion Turn, Vector3 Move, Vector3 Size)
{
    public static readonly JointPose Rest = new(Quaternion.Identity, Vector3.Zero, Vector3.One);

    /// <summary>Interpolates between two poses. The rotation takes the shorter way.</summary>
    public static JointPose Mix(in JointPose from, in JointPose to, float share) =>
        new(Quaternion.Lerp(from.Turn, to.Turn, share), Vector3.Lerp(from.Move, to.Move, share), Vector3.Lerp(from.Size, to.Size, share));
}
