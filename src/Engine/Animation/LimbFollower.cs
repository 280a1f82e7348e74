using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Lets the joints of a figure follow child objects with the same names, such as limbs that physics moves. The animator must be off meanwhile.</summary>
public sealed class LimbFollower : JointMover
{
    private Quaternion[] _turns = [];
    private Vector3[] _places = [];

    private protected override void Step(float seconds) { }

    private protected override void WritePose(Figure figure)
    {
        var joints = figure.Joints;
        if (_turns.Length != joints.Length)
            (_turns, _places) = (new Quaternion[joints.Length], new Vector3[joints.Length]);
        for (var i = 0; i < joints.Length; i++)
        {
            var (pivot, parent) = (joints[i].Pivot, joints[i].Parent);
            var (turn, place) = parent < 0 ? (Quaternion.Identity, Vector3.Zero) : (_turns[parent], _places[parent]);
            var rest = parent < 0 ? Vector3.Zero : joints[parent].Pivot;
            var pose = JointPose.Rest;
            if (SceneObject.FindChild(joints[i].Name)?.Transform is { } limb)
            {
                var (wantedTurn, wantedPlace) = (Quaternion.Normalize(Quaternion.Conjugate(Transform.Rotation) * limb.Rotation), Transform.InverseTransformPoint(limb.Position));
                var back = Quaternion.Conjugate(turn);
                pose = new JointPose(back * wantedTurn, Vector3.Transform(wantedPlace - place, back) + rest - pivot, Vector3.One);
                // The limb hangs on the joint, and the joint now moves to where the limb is. So the limb's offset from the joint becomes 0.
                (limb.LocalPosition, limb.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            }
            figure.Pose[i] = pose;
            // The rotation is normalised, or tiny errors would grow from joint to joint.
            (_turns[i], _places[i]) = (Quaternion.Normalize(turn * pose.Turn), place + Vector3.Transform(pivot + pose.Move - rest, turn));
        }
    }
}
