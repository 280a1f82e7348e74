using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The joints of one animated model, and their poses.</summary>
internal sealed class Figure
{
    private readonly Model _model;
    private readonly MeshJoint[] _joints;
    private readonly Quaternion[] _turns;
    private readonly Vector3[] _places;
    private readonly Matrix4x4[] _matrices;

    public Figure(Model model, ModelRecipe shape)
    {
        (_model, Shape, _joints) = (model, shape, shape.Joints);
        Pose = new JointPose[_joints.Length];
        Array.Fill(Pose, JointPose.Rest);
        _turns = new Quaternion[_joints.Length];
        _places = new Vector3[_joints.Length];
        _matrices = new Matrix4x4[_joints.Length];
    }

    public ModelRecipe Shape { get; }
    public MeshJoint[] Joints => _joints;

    public JointPose[] Pose { get; }

    /// <summary>Puts the model, and the things that hang on it, into the pose.</summary>
    public void Show()
    {
        for (var i = 0; i < _joints.Length; i++)
        {
            ref readonly var pose = ref Pose[i];
            var (pivot, parent) = (_joints[i].Pivot, _joints[i].Parent);
            if (parent < 0)
            {
                (_turns[i], _places[i]) = (pose.Turn, pivot + pose.Move);
            }
            else
            {
                _turns[i] = _turns[parent] * pose.Turn;
                _places[i] = _places[parent] + Vector3.Transform((pivot + pose.Move - _joints[parent].Pivot) * Pose[parent].Size, _turns[parent]);
            }
            _matrices[i] = Around(pivot, pose.Size, _turns[i], _places[i]);
        }
        foreach (var child in _model.Joints)
        {
            if (!child.IsThere(_model.Transform))
                continue;
            child.Place.FollowJoint(_places[child.Joint], _turns[child.Joint]);
            var size = child.Place.SceneObject.IsActive ? child.Place.LocalScale : Vector3.Zero;
            if (size != Vector3.One)
                Resize(child.Joint, size);
        }
        _model.ShowPose(_matrices);
    }

    /// <summary>Resizes a joint and the joints that hang on it. A size of 0 hides them.</summary>
    private void Resize(int joint, Vector3 size)
    {
        for (var i = joint; i < _joints.Length; i++)
        {
            if (i != joint && !Hangs(i, joint))
                continue;
            var offset = Vector3.Transform(_places[i] - _places[joint], Quaternion.Conjugate(_turns[joint])) * size;
            _matrices[i] = Around(_joints[i].Pivot, Pose[i].Size * size, _turns[i], _places[joint] + Vector3.Transform(offset, _turns[joint]));
        }
    }

    private bool Hangs(int joint, int above)
    {
        while (joint > above)
            joint = _joints[joint].Parent;
        return joint == above;
    }

    /// <summary>The matrix that moves a joint from its pivot to its present place.</summary>
    private static Matrix4x4 Around(Vector3 pivot, Vector3 size, Quaternion turn, Vector3 place)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(turn);
        if (size != Vector3.One)
            matrix = Matrix4x4.CreateScale(size) * matrix;
        matrix.Translation = place - Vector3.TransformNormal(pivot, matrix);
        return matrix;
    }
}
