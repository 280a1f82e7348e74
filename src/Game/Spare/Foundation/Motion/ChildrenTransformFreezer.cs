using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps children in place when their parent moves.</summary>
public sealed class ChildrenTransformFreezer : Component
{
    [Authored] private bool _affectDisabled;
    [Authored] private bool _keepColliders;
    [Authored] private bool _rotateButKeepGeometry;

    private int _seenPlace;
    private Vector3 _localPosition;
    private Vector3 _position;
    private Quaternion _rotation;
    private Vector3 _scale;

    protected override void OnCreated() => Remember();

    protected override void OnUpdate()
    {
        if (Transform.Version == _seenPlace)
            return;
        // Dividing by a size of zero would make the children infinitely large.
        if (Transform.LocalScale is { X: 0 } or { Y: 0 } or { Z: 0 })
            return;
        var turn = _rotation * Quaternion.Conjugate(Transform.Rotation);
        var growth = Transform.LocalScale / _scale;
        var way = Transform.Position - _position;
        foreach (var child in Transform.Children)
        {
            if (!child.SceneObject.IsActive && !_affectDisabled)
                continue;
            if (!_rotateButKeepGeometry)
                child.RotateAround(Transform.Position, turn);
            child.LocalScale /= growth;
            child.LocalPosition /= growth;
            child.Position -= way;
        }
        if (_keepColliders)
            MoveColliders(Vector3.Transform(Transform.LocalPosition - _localPosition, Quaternion.Conjugate(Transform.LocalRotation)));
        Remember();
    }

    private void MoveColliders(Vector3 way)
    {
        var colliders = new List<ConvexCollider>();
        SceneObject.GetComponents(colliders);
        foreach (var collider in colliders)
            collider.Center -= way;
        if (GetComponent<NavObstacle>() is { } obstacle)
            obstacle.Center -= way;
    }

    private void Remember()
    {
        _seenPlace = Transform.Version;
        (_localPosition, _position, _rotation, _scale) = (Transform.LocalPosition, Transform.Position, Transform.Rotation, Transform.LocalScale);
    }
}
