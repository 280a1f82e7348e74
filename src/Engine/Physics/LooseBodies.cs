using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Tidemark.Engine;

/// <summary>Moves the bodies that fall and roll by themselves. They pass through each other: pieces of debris often start inside one another, and would burst apart.</summary>
internal sealed class LooseBodies(PhysicsSystem physics) : IDisposable
{
    private const float SlabWidth = 4;
    private const float SlabThickness = 2;
    private const float Skin = 0.02f;
    private const int JointSubsteps = 4;                    // with fewer, limbs would shake themselves apart

    private static readonly int SolidLayer = Layers.IndexOf("Default");

    private readonly List<LooseBody> _bodies = [];
    private readonly List<Collider> _near = [];
    private readonly List<(LooseBody Body, Collider? Other)> _hits = [];
    private Jitter2.World? _simulation;
    private CollisionManifold _touch;

    /// <summary>All joints that are switched on.</summary>
    public List<BallJoint> Joints { get; } = [];

    public void Add(RigidBody owner)
    {
        _simulation ??= new Jitter2.World { Gravity = new(0, -RigidBody.Gravity, 0) };
        _bodies.Add(new LooseBody(owner, _simulation.CreateRigidBody()));
    }

    public void Remove(RigidBody owner)
    {
        _simulation!.Remove(owner.Simulated!);
        _bodies.RemoveAll(body => body.Owner == owner);
        owner.Simulated = null;
    }

    public void Dispose() => _simulation?.Dispose();

    public void Step()
    {
        if (_bodies.Count == 0)
            return;
        foreach (var body in _bodies)
        {
            body.FollowOwner();
            if (!body.Simulated.IsActive)
                continue;
            body.BeginTouches();
            foreach (var solid in body.Solids)
            {
                if (solid is { IsTrigger: false, IsActiveAndEnabled: true })
                    TouchSurroundings(body, solid);
            }
        }
        foreach (var joint in Joints)
            joint.Tie(_simulation!);
        _simulation!.SubstepCount = Joints.Count > 0 ? JointSubsteps : 1;
        // On a single thread: with many worlds side by side, as in the tests, more threads would be slower.
        _simulation!.Step(Clock.Step, false);
        foreach (var body in _bodies)
            body.MoveOwner();
    }

    /// <summary>Tells bodies which things they have begun to touch in this step.</summary>
    public void ReportHits(World world)
    {
        foreach (var (body, other) in _hits)
        {
            if (body.Owner.IsActiveAndEnabled)
                world.ReportCollision(body.Owner, other);
        }
        _hits.Clear();
    }

    private void TouchSurroundings(LooseBody body, ConvexCollider solid)
    {
        var area = solid.Bounds;
        physics.Find(new Bounds(area.Min - new Vector3(Skin), area.Max + new Vector3(Skin)), _near);
        var hull = solid.Hull;
        foreach (var other in _near)
        {
            if (other.IsTrigger || other.HasRigidBody || other.SceneObject.Layer != SolidLayer)
                continue;
            if (other is ConvexCollider convex)
            {
                Touch(body, hull, convex.Hull, other, 0);
                continue;
            }
            var mesh = (MeshCollider)other;
            foreach (var index in mesh.FindNear(area))
                Touch(body, hull, mesh.TriangleAt(index), other, index);
        }
        _near.Clear();
        if (physics.Ground is not { } ground)
            return;
        var foot = hull.Center;
        var height = ground.SurfaceAt(foot.X, foot.Z);
        if (area.Min.Y < height + Skin && foot.Y > height - SlabThickness)
            Touch(body, hull, Hull.Slab(foot with { Y = height }, GroundRay.NormalAt(ground, foot), SlabWidth, SlabThickness), null, 0);
    }

    private void Touch<T>(LooseBody body, in Hull own, in T other, Collider? collider, int part) where T : struct, ISupportMappable
    {
        var (upright, origin) = (JQuaternion.Identity, JVector.Zero);
        if (!NarrowPhase.MprEpa(own, other, upright, upright, origin, origin, out var ownPoint, out var otherPoint, out var normal, out _))
            return;
        if (body.BeginsToTouch(collider))
            _hits.Add((body, collider));
        _touch.BuildManifold(own, other, upright, upright, origin, origin, ownPoint, otherPoint, normal);
        var otherId = ((ulong)(collider?.Serial ?? 0) << 24) + (ulong)part;
        _simulation!.RegisterContact(body.Simulated.RigidBodyId, otherId, body.Simulated, _simulation!.NullBody, normal, ref _touch);
    }
}
