using System.Numerics;
using Jitter2.LinearMath;

namespace Tidemark.Engine;

/// <summary>Keeps an object and its body in the simulation at the same place.</summary>
internal sealed class LooseBody
{
    private const float Friction = 0.6f;
    private const float Bounce = 0.25f;
    private const float RestTime = 0.5f;

    private readonly Vector3 _middle;
    private List<Collider?> _touched = [];
    private List<Collider?> _touches = [];
    private int _seenVersion;

    public LooseBody(RigidBody owner, Jitter2.Dynamics.RigidBody simulated)
    {
        (Owner, Simulated) = (owner, simulated);
        Solids = [.. owner.GetComponentsInChildren<ConvexCollider>(includeInactive: true)];

        // The body turns around the middle of its solids, which need not be the object's own place.
        var bounds = Solids is [var first, ..] ? first.Bounds : new Bounds(owner.Transform.Position, owner.Transform.Position);
        foreach (var solid in Solids)
            bounds = bounds.Include(solid.Bounds);
        _middle = owner.Transform.InverseTransformPoint(bounds.Center);
        var size = MathF.Max(bounds.Size.Length() / 2, 0.05f);
        simulated.SetMassInertia(JSymmetricMatrix.Identity * (0.3f * size * size), 1, false);

        simulated.Friction = Friction;
        simulated.Restitution = Bounce;
        simulated.DeactivationTime = TimeSpan.FromSeconds(RestTime);
        simulated.AffectedByGravity = owner.HasGravity;
        simulated.Velocity = owner.Velocity;
        simulated.AngularVelocity = owner.AngularVelocity;
        owner.Simulated = simulated;
        Place();
    }

    public RigidBody Owner { get; }
    public Jitter2.Dynamics.RigidBody Simulated { get; }
    public ConvexCollider[] Solids { get; }

    /// <summary>Moves the body after its object, if other code has moved the object.</summary>
    public void FollowOwner()
    {
        if (Owner.Transform.Version != _seenVersion)
            Place();
    }

    public void BeginTouches()
    {
        (_touched, _touches) = (_touches, _touched);
        _touches.Clear();
    }

    /// <summary>Notes a touch, and returns whether it is new. Null stands for the ground.</summary>
    public bool BeginsToTouch(Collider? other)
    {
        if (_touches.Contains(other))
            return false;
        _touches.Add(other);
        return !_touched.Contains(other);
    }

    public void MoveOwner()
    {
        if (!Simulated.IsActive)
            return;
        var place = Owner.Transform;
        place.Rotation = Simulated.Orientation;
        place.Position += (Vector3)Simulated.Position - place.TransformPoint(_middle);
        _seenVersion = place.Version;
    }

    private void Place()
    {
        Simulated.Position = Owner.Transform.TransformPoint(_middle);
        Simulated.Orientation = Owner.Transform.Rotation;
        _seenVersion = Owner.Transform.Version;
    }
}
