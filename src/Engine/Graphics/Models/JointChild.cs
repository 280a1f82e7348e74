using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A child object that stands for a joint of its parent's model.</summary>
internal sealed class JointChild(Transform place, int joint)
{
    private int _seenPlace = -1;
    private bool _isShown;

    public Transform Place { get; } = place;
    public int Joint { get; } = joint;

    /// <summary>The piece of the model that the joint carries, if it is drawn by itself.</summary>
    public DrawnMesh? Piece { get; set; }

    public bool IsThere(Transform model) => Place.Parent == model && !Place.IsDestroyed;

    /// <summary>Whether the piece appeared or vanished since the last call.</summary>
    public bool HasSwitched(Transform model, out bool isShown)
    {
        isShown = IsThere(model) && Place.SceneObject.IsActive;
        if (isShown == _isShown)
            return false;
        _isShown = isShown;
        _seenPlace = -1;
        return true;
    }

    /// <summary>Called when the model replaces its pieces. The new piece is hidden at first, and <see cref="HasSwitched"/> reports when it must be shown.</summary>
    public void Hide() => _isShown = false;

    public bool HasMoved()
    {
        if (Place.Version == _seenPlace)
            return false;
        _seenPlace = Place.Version;
        return true;
    }

    public Matrix4x4 LocalToWorld => Place.LocalToWorld;
}
