using System.Numerics;

namespace Tidemark.Game;

public static class RigidbodyExtensions
{
    /// <summary>Wakes the body. There are no forces to reset, as each push changes the velocity at once.</summary>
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
