using System.Numerics;

namespace Tidemark.Game;

public static class RigidbodyExtensions
{
    /// <summary>Removes all forces that have not moved the body yet.</summary>
    public static void ResetAllForces(this RigidBody body)
    {
        body.Sleep();
        body.Wake();
    }

    /// <summary>Stops the body where it is.</summary>
    public static void ResetAllForcesAndMovement(this RigidBody body)
    {
        body.Sleep();
        body.Velocity = Vector3.Zero;
        body.AngularVelocity = Vector3.Zero;
        body.Wake();
    }
}
