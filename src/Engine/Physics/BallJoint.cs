namespace Tidemark.Engine;

/// <summary>Ties two falling bodies together at one point, like an arm to its shoulder.</summary>
public sealed class BallJoint : Component
{
    private const float Drag = 0.06f;                       // the part of the speed that is lost in each step

    [Authored(IsMain = true)] private RigidBody _other = null!;

    private (Jitter2.Dynamics.RigidBody? Own, Jitter2.Dynamics.RigidBody? Other) _tied;

    protected internal override void OnEnabled() => World.Physics.Loose.Joints.Add(this);
    protected internal override void OnDisabled() => World.Physics.Loose.Joints.Remove(this);

    /// <summary>Ties the two bodies once physics moves both.</summary>
    internal void Tie(Jitter2.World simulation)
    {
        var bodies = (GetComponent<RigidBody>()?.Simulated, _other.Simulated);
        if (bodies == _tied)
            return;
        _tied = bodies;
        if (bodies is not ({ } own, { } other))
            return;
        // Limbs are slowed down, or a fallen figure would never lie still.
        own.Damping = other.Damping = (Drag, Drag);
        simulation.CreateConstraint<Jitter2.Dynamics.Constraints.BallSocket>(own, other).Initialize(Transform.Position);
    }
}
