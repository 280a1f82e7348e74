using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// Shows a model. A child object named like a joint moves, resizes and hides what the joint carries. On a figure, which a <see
/// cref="JointMover"/> moves, the joint moves the child.
/// </summary>
public sealed class Model : Renderer, IMeshSource
{
    /// <summary>Metres. A lower model casts no shadow.</summary>
    private const float ShadowHeight = 0.3f;

    [Authored(IsMain = true)] private ModelRecipe? _shape;
    [Authored] private bool _castsShadow = true;
    [Authored] private bool _followsGround;                 // whether low parts of the model follow the slope of the ground, as on a pad

    private readonly List<JointChild> _joints = [];
    private DrawnMesh? _body;
    private bool _isFigure;
    private int _seenChildren = -1;
    private int _seenLands = -1;
    private Vector3 _laidAt;                                // where the model stood when its mesh was laid on the ground

    public ModelRecipe? Shape
    {
        get => _shape;
        set
        {
            if (_shape == value)
                return;
            _shape = value;
            Clear();
        }
    }

    /// <summary>The whole shape, even while parts of it are hidden; none without a recipe.</summary>
    public Mesh? Mesh => _shape?.MeshFor(World.Platform);

    internal List<JointChild> Joints => _joints;

    internal bool FollowsGround => _followsGround;

    /// <summary>Whether all parts of the model are hidden, like those of a felled tree.</summary>
    internal bool IsEmptied
    {
        get
        {
            if (_isFigure || _joints.Count == 0 || Mesh is not { } mesh)
                return false;
            var cuts = 0u;
            foreach (var joint in _joints)
            {
                if (joint.Place.SceneObject.IsActive)
                    return false;
                cuts |= 1u << joint.Joint;
            }
            return _shape!.Pieces(mesh, cuts)[0] is null;
        }
    }

    /// <summary>The child that stands for a joint, made if it is missing. Null if there is neither such a child nor such a joint.</summary>
    public Transform? Joint(string name)
    {
        if (SceneObject.FindChild(name) is { } child)
            return child.Transform;
        if (_shape is null || _shape.FindJoint(name) < 0)
            return null;
        var made = World.CreateObject(name, Transform).Transform;
        FindJoints();
        return made;
    }

    protected internal override void OnCreated()
    {
        _isFigure = GetComponent<JointMover>() is not null;
        // Baking takes long, so it begins before the model is drawn.
        if (_shape is { IsBaked: false } shape && World.Platform is { IsWatched: true, Bakes: var bakes })
            Task.Run(() => shape.ShadedMesh(bakes));
        FindJoints();
    }

    protected internal override void PlaceShapes()
    {
        if (_followsGround && (_seenLands != World.Navigation.LandVersion || _laidAt != Transform.Position))
            (_body, _seenLands, _laidAt) = (null, World.Navigation.LandVersion, Transform.Position);
        if (_body is null && _shape is not null)
            Build();
        if (_seenChildren != Transform.SiblingsVersion)
            FindJoints();
        if (_isFigure || _joints.Count == 0)
        {
            base.PlaceShapes();
            return;
        }
        if (HasMoved())
            _body?.MoveTo(Transform.LocalToWorld, World.Clock.Frame);
        PlacePieces();
    }

    /// <summary>Shows the figure in a pose, which has one matrix for each joint.</summary>
    internal void ShowPose(ReadOnlySpan<Matrix4x4> joints)
    {
        if (_body is null || !_isFigure)
        {
            _isFigure = true;
            Build();
        }
        _body?.Pose(joints, World.Clock.Frame);
    }

    /// <summary>Lists the children that stand for joints. A child that has left stays listed, so that <see cref="PlacePieces"/> hides its piece of the model.</summary>
    private void FindJoints()
    {
        _seenChildren = Transform.SiblingsVersion;
        if (_shape is null || Transform.ChildCount == 0)
            return;
        var count = _joints.Count;
        foreach (var child in Transform.Children)
        {
            var joint = _shape.FindJoint(child.SceneObject.Name);
            if (joint < 0 || _joints.Exists(known => known.Place == child))
                continue;
            _joints.Add(new JointChild(child, joint));
            child.FollowJoint(_shape.Joints[joint].Pivot, Quaternion.Identity);
        }
        if (_joints.Count > count && _body is not null && !_isFigure)
            Build();
    }

    private void Build()
    {
        HideAll();
        _body = null;
        if (Mesh is not { } mesh)
            return;
        if (_isFigure || _joints.Count == 0)
        {
            _body = ShowPart(_followsGround && World.Find<ISolidGround>() is { } ground ? LaidMesh.Make(mesh, Transform.LocalToWorld, ground) : mesh);
            return;
        }
        var cuts = 0u;
        foreach (var joint in _joints)
            cuts |= 1u << joint.Joint;
        var pieces = _shape!.Pieces(mesh, cuts);
        _body = ShowPart(pieces[0] ?? EmptyMesh);
        foreach (var joint in _joints)
        {
            joint.Hide();
            joint.Piece = pieces[joint.Joint] is { } piece ? new DrawnMesh { Mesh = piece, Slots = _body.Slots, CastsShadow = _body.CastsShadow } : null;
        }
    }

    private static Mesh EmptyMesh => new("", [], []);

    private DrawnMesh ShowPart(Mesh mesh)
    {
        var shown = ShowMesh(mesh);
        shown.CastsShadow = _castsShadow && Mesh!.Bounds.Max.Y > ShadowHeight;
        return shown;
    }

    private void PlacePieces()
    {
        foreach (var joint in _joints)
        {
            if (joint.Piece is not { } piece)
                continue;
            if (joint.HasSwitched(Transform, out var isShown))
            {
                piece.Leap();
                if (isShown)
                    Show(piece);
                else
                    Hide(piece);
            }
            if (isShown && joint.HasMoved())
                piece.MoveTo(joint.LocalToWorld, World.Clock.Frame);
        }
    }

    private void Clear()
    {
        HideAll();
        _body = null;
        _joints.Clear();
        _seenChildren = -1;
    }
}
