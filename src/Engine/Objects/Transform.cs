using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The position, rotation and scale of an object. +X is right and east, +Y up, +Z ahead and north.</summary>
public sealed partial class Transform : Component
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private Quaternion _rotation = Quaternion.Identity;
    private JointPlace? _joint;
    private bool _isStale;

    /// <summary>A number that rises when the placement in the world may have changed. Further changes may not count until somebody has read the placement.</summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = FromWorld(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _rotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Quaternion.Conjugate(_joint is null ? Parent.Rotation : Parent.Rotation * _joint.Turn) * value);
    }

    /// <summary>The product of all scales up to the root; not exact for a turned child whose parent is scaled unevenly.</summary>
    public Vector3 Scale => Parent is null ? _localScale : _localScale * Parent.Scale;

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return _localToWorld;
        }
    }

    /// <summary>From the object's own space to that of its parent.</summary>
    public Matrix4x4 LocalToParent
    {
        get
        {
            var place = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
            place.Translation = _localPosition;
            if (_joint is null)
                return place;
            var joint = Matrix4x4.CreateFromQuaternion(_joint.Turn);
            joint.Translation = _joint.Position;
            return place * joint;
        }
    }

    public Vector3 Forward { get => TransformDirection(Vector3.UnitZ); set => LookAlong(value, Vector3.UnitY); }
    public Vector3 Up => TransformDirection(Vector3.UnitY);
    public Vector3 Right => TransformDirection(Vector3.UnitX);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Conjugate(Rotation));

    /// <summary>Where a point of the world lies in the object's own space. An axis with a scale of 0 gives 0.</summary>
    public Vector3 InverseTransformPoint(Vector3 world)
    {
        var local = Vector3.Transform(FromWorld(world) - _localPosition, Quaternion.Conjugate(_localRotation));
        return new Vector3(Divide(local.X, _localScale.X), Divide(local.Y, _localScale.Y), Divide(local.Z, _localScale.Z));

        static float Divide(float value, float by) => by == 0 ? 0 : value / by;
    }

    /// <summary>Turns the front towards a point. A point right where the object stands changes nothing.</summary>
    public void LookAt(Vector3 point) => LookAlong(point - Position, Vector3.UnitY);

    /// <summary>Turns the front into a direction; a direction of no length changes nothing.</summary>
    public void LookAlong(Vector3 direction, Vector3 up)
    {
        if (Vectors.TryLook(direction, up, out var rotation))
            Rotation = rotation;
    }

    /// <summary>Hangs the object on a joint of its parent's model: its own placement counts from the joint until it gets another parent.</summary>
    /// <param name="position">The place and the turn of the joint, in the parent's space.</param>
    internal void FollowJoint(Vector3 position, Quaternion turn)
    {
        _joint ??= new JointPlace();
        if (_joint.Position == position && _joint.Turn == turn)
            return;
        (_joint.Position, _joint.Turn) = (position, turn);
        MarkMoved();
    }

    private Vector3 FromWorld(Vector3 point)
    {
        if (Parent is not null)
            point = Parent.InverseTransformPoint(point);
        return _joint is null ? point : Vector3.Transform(point - _joint.Position, Quaternion.Conjugate(_joint.Turn));
    }

    private void MarkMoved()
    {
        Version++;
        // A stale transform has marked its children already. They are still stale: a child that is refreshed also refreshes its parent.
        if (_isStale)
            return;
        _isStale = true;
        AnnouncePlace();
        foreach (var child in Children)
            child.MarkMoved();
    }

    private void Refresh()
    {
        if (!_isStale)
            return;
        _isStale = false;
        var own = LocalToParent;
        var turn = _joint is null ? _localRotation : _joint.Turn * _localRotation;
        _localToWorld = Parent is null ? own : own * Parent.LocalToWorld;
        _rotation = Parent is null ? turn : Parent.Rotation * turn;
    }

    private sealed class JointPlace
    {
        public Vector3 Position;
        public Quaternion Turn = Quaternion.Identity;
    }
}
