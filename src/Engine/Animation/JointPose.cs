using System.Numerics;

namespace Tidemark.Engine;

/// <summary>How a joint stands apart from its place at rest: turned, moved by some metres, and stretched or squashed.</summary>
internal readonly record struct JointPose(Quaternion Turn, Vector3 Move, Vector3 Size)
{
    public static readonly JointPose Rest = new(Quaternion.Identity, Vector3.Zero, Vector3.One);

    /// <summary>A pose between two others, the short way round.</summary>
    public static JointPose Mix(in JointPose from, in JointPose to, float share) =>
        new(Quaternion.Lerp(from.Turn, to.Turn, share), Vector3.Lerp(from.Move, to.Move, share), Vector3.Lerp(from.Size, to.Size, share));
}
