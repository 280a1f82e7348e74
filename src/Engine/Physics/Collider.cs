using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The shape that an object has for rays and for other bodies.</summary>
public abstract class Collider : Component, IPlaceListener
{
    [Authored] private Vector3 _center;
    [Authored] private bool _isTrigger;
    [Authored] private string _surface = "";

    /// <summary>For the <see cref="ColliderMap"/>: the cells that hold the collider, and the number of the last search that met it.</summary>
    internal CellRange Cells = CellRange.None;
    internal int SeenBy;

    /// <summary>Whether the collider must still be put at its new place in the <see cref="ColliderMap"/>.</summary>
    internal bool IsMoved;

    /// <summary>Whether the next physics step must check again what the collider touches.</summary>
    internal bool IsChanged;

    internal readonly List<TriggerPair> Pairs = [];

    public Vector3 Center
    {
        get => _center;
        set
        {
            _center = value;
            MarkChanged();
        }
    }

    /// <summary>Whether the collider reports bodies that enter it, instead of standing in their way.</summary>
    public bool IsTrigger
    {
        get => _isTrigger;
        set
        {
            _isTrigger = value;
            MarkChanged();
        }
    }

    /// <summary>A name that tells other components what the collider is, such as a table top.</summary>
    public string Surface { get => _surface; set => _surface = value; }

    /// <summary>In world coordinates.</summary>
    public Bounds Bounds
    {
        get
        {
            if (IsMoved || !IsActiveAndEnabled)
                Place();
            return PlacedBounds;
        }
    }

    /// <summary>The object with the rigid body that the collider belongs to. Without a rigid body, the collider's own object.</summary>
    public SceneObject Body => FindRigidBody()?.SceneObject ?? SceneObject;

    /// <summary><see cref="Place"/> sets this and the two properties below. Until it runs again, they may be out of date.</summary>
    internal Bounds PlacedBounds { get; private set; }

    internal SceneObject? PlacedBody { get; private set; }
    internal bool HasRigidBody { get; private set; }

    /// <summary>For a point inside a convex collider, this is the point itself.</summary>
    public abstract Vector3 ClosestPoint(Vector3 point);

    /// <summary>Whether any collider of the body is still in this trigger.</summary>
    public bool Holds(SceneObject body)
    {
        foreach (var pair in Pairs)
        {
            if (!pair.HasLeft && pair.Other(this).Body == body)
                return true;
        }
        return false;
    }

    void IPlaceListener.OnPlaceChanged() => MarkChanged();

    protected internal sealed override void OnEnabled()
    {
        Transform.AddListener(this);
        World.Physics.MarkChanged(this);
    }

    protected internal sealed override void OnDisabled()
    {
        Transform.RemoveListener(this);
        World.Physics.Remove(this);
    }

    /// <summary>Finds where a ray enters the collider. A ray that starts inside does not hit it.</summary>
    internal abstract bool Raycast(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal);

    internal abstract bool Overlaps(in Hull other);

    internal void Place()
    {
        PlacedBounds = FindBounds();
        var body = FindRigidBody();
        HasRigidBody = body is not null;
        PlacedBody = body?.SceneObject ?? SceneObject;
    }

    /// <summary>Works out the shape in the world, and returns the box around it.</summary>
    private protected abstract Bounds FindBounds();

    private protected void MarkChanged()
    {
        if (IsActiveAndEnabled)
            World.Physics.MarkChanged(this);
    }

    private RigidBody? FindRigidBody()
    {
        for (var level = Transform; level is not null; level = level.Parent)
        {
            if (level.SceneObject.GetComponent<RigidBody>() is { } body)
                return body;
        }
        return null;
    }
}
