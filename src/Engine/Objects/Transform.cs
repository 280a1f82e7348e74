using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Place, turn and size of an object. +X is right and east, +Y up, +Z ahead and north.</summary>
public sealed partial class Transform : Component
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _localToWorld = Matrix4x4.Identity;
    private Quaternion _rotation = Quaternion.Identity;
    private bool _isStale;

    /// <summary>Rises when the placement in the world may have changed; keep the last one seen to skip work.</summary>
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
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _rotation;
        }
        set => LocalRotation = Parent is null ? value : Quaternion.Normalize(Quaternion.Conjugate(Parent.Rotation) * value);
    }

    /// <summary>The scales up to the root multiplied; exact unless a turned child stands under an uneven scale.</summary>
    public Vector3 Scale => Parent is null ? _localScale : _localScale * Parent.Scale;

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return _localToWorld;
        }
    }

    public Vector3 Forward { get => TransformDirection(Vector3.UnitZ); set => LookAlong(value, Vector3.UnitY); }
    public Vector3 Up => TransformDirection(Vector3.UnitY);
    public Vector3 Right => TransformDirection(Vector3.UnitX);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);
    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);
    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Conjugate(Rotation));

    /// <summary>Where a point of the world lies for this object; its own centre where a scale of zero leaves no answer.</summary>
    public Vector3 InverseTransformPoint(Vector3 world)
    {
        if (Parent is not null)
            world = Parent.InverseTransformPoint(world);
        var local = Vector3.Transform(world - _localPosition, Quaternion.Conjugate(_localRotation));
        return new Vector3(Divide(local.X, _localScale.X), Divide(local.Y, _localScale.Y), Divide(local.Z, _localScale.Z));

        static float Divide(float value, float by) => by == 0 ? 0 : value / by;
    }

    /// <summary>Turns the front towards a point; its own place changes nothing.</summary>
    public void LookAt(Vector3 point) => LookAlong(point - Position, Vector3.UnitY);

    /// <summary>Turns the front into a direction; a direction of no length changes nothing.</summary>
    public void LookAlong(Vector3 direction, Vector3 up)
    {
        if (Vectors.TryLook(direction, up, out var rotation))
            Rotation = rotation;
    }

    private void MarkMoved()
    {
        Version++;
        // Children were marked together with this one, and nothing has looked since.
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
        var own = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        own.Translation = _localPosition;
        _localToWorld = Parent is null ? own : own * Parent.LocalToWorld;
        _rotation = Parent is null ? _localRotation : Parent.Rotation * _localRotation;
    }
}
