using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A shape that physics knows: rays end at it, bodies rest on it, and triggers report who enters and leaves.</summary>
public abstract class Collider : Component, IPlaceListener
{
    [Authored] private Vector3 _center;
    [Authored] private bool _isTrigger;
    [Authored] private string _surface = "";

    /// <summary>The cells of the <see cref="ColliderMap"/> that hold the collider, and the number of the last search that came across it.</summary>
    internal CellRange Cells = CellRange.None;
    internal int SeenBy;

    /// <summary>Whether the collider has still to be placed anew, and whether it has still to be compared with its neighbours.</summary>
    internal bool IsMoved, IsChanged;

    /// <summary>The colliders inside this trigger, or the triggers that this collider is in.</summary>
    internal readonly List<TriggerPair> Pairs = [];

    public Vector3 Center
    {
        get => _center;
        set
        {
            _center = value;
            Touch();
        }
    }

    /// <summary>Whether the collider only reports what enters and leaves it, instead of standing in the way.</summary>
    public bool IsTrigger
    {
        get => _isTrigger;
        set
        {
            _isTrigger = value;
            Touch();
        }
    }

    /// <summary>A name for the kind of surface, such as a table on which things can stand, for components that ask.</summary>
    public string Surface { get => _surface; set => _surface = value; }

    /// <summary>The smallest box around the collider whose edges run along the axes of the world.</summary>
    public Bounds Bounds
    {
        get
        {
            if (IsMoved || !IsActiveAndEnabled)
                Place();
            return PlacedBounds;
        }
    }

    /// <summary>The object whose rigid body moves the collider: its own or the nearest parent that has one. Without a rigid body, the collider's own object.</summary>
    public SceneObject Body => FindRigidBody()?.SceneObject ?? SceneObject;

    /// <summary>The <see cref="Bounds"/> as they were when the collider was last placed. <see cref="PlacedBody"/> and <see cref="HasRigidBody"/> are from then, too.</summary>
    internal Bounds PlacedBounds { get; private set; }

    internal SceneObject? PlacedBody { get; private set; }
    internal bool HasRigidBody { get; private set; }

    /// <summary>The point of the collider that is nearest to the given one. For a point inside a convex collider it is that point itself.</summary>
    public abstract Vector3 ClosestPoint(Vector3 point);

    /// <summary>Whether any part of a body is still in this trigger. A part that leaves just now does not count.</summary>
    public bool Holds(SceneObject body)
    {
        foreach (var pair in Pairs)
        {
            if (!pair.HasLeft && pair.Other(this).Body == body)
                return true;
        }
        return false;
    }

    void IPlaceListener.OnPlaceChanged() => Touch();

    protected internal sealed override void OnEnabled()
    {
        Transform.AddListener(this);
        World.Physics.Touch(this);
    }

    protected internal sealed override void OnDisabled()
    {
        Transform.RemoveListener(this);
        World.Physics.Remove(this);
    }

    /// <summary>Finds where a ray from outside enters. A ray that starts inside does not hit the collider.</summary>
    internal abstract bool Raycast(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal);

    internal abstract bool Overlaps(in Hull other);

    internal void Place()
    {
        PlacedBounds = FindBounds();
        var body = FindRigidBody();
        HasRigidBody = body is not null;
        PlacedBody = body?.SceneObject ?? SceneObject;
    }

    /// <summary>Works out the shape in the world anew, and returns the box around it.</summary>
    private protected abstract Bounds FindBounds();

    /// <summary>Lets physics look at the collider again at the next step or ray.</summary>
    private protected void Touch()
    {
        if (IsActiveAndEnabled)
            World.Physics.Touch(this);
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
