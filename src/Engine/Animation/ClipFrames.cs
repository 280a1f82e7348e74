using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The poses of a clip for the joints of one mesh, worked out ahead for each frame.</summary>
internal sealed class ClipFrames
{
    private const float Rate = 60;

    private readonly JointPose[] _poses;
    private readonly int _joints;
    private readonly int _last;

    public ClipFrames(Clip clip, MeshJoint[] joints)
    {
        _joints = joints.Length;
        _last = Math.Max(1, (int)MathF.Round(clip.Length * Rate));
        _poses = new JointPose[(_last + 1) * _joints];
        for (var joint = 0; joint < _joints; joint++)
        {
            var before = Quaternion.Identity;
            for (var frame = 0; frame <= _last; frame++)
            {
                var pose = clip.At(joints[joint].Name, clip.Length * frame / _last);
                // A quaternion and its negative are the same rotation. With mixed signs, a joint would turn the long way round.
                if (Quaternion.Dot(pose.Turn, before) < 0)
                    pose = pose with { Turn = -pose.Turn };
                _poses[frame * _joints + joint] = pose;
                before = pose.Turn;
            }
        }
    }

    /// <summary>Writes the poses of the joints at a moment of the clip.</summary>
    /// <param name="share">From 0 at the start of the clip to 1 at its end.</param>
    /// <param name="joints">Whether to write each joint; null for all joints.</param>
    public void Sample(float share, Span<JointPose> pose, bool[]? joints)
    {
        var place = Math.Clamp(share, 0, 1) * _last;
        var frame = Math.Min((int)place, _last - 1);
        var between = place - frame;
        ReadOnlySpan<JointPose> from = _poses.AsSpan(frame * _joints, _joints), to = _poses.AsSpan((frame + 1) * _joints, _joints);
        for (var joint = 0; joint < from.Length; joint++)
        {
            if (joints is null || joints[joint])
                pose[joint] = new JointPose(Quaternion.Normalize(from[joint].Turn * (1 - between) + to[joint].Turn * between),
                    Vector3.Lerp(from[joint].Move, to[joint].Move, between), Vector3.Lerp(from[joint].Size, to[joint].Size, between));
        }
    }
}
