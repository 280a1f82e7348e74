using System.Numerics;

namespace Tidemark.Game;

public static class RigidbodyExtensions
{
    /// <summary>Only wakes the body. No forces wait here to be removed, as every push changes the velocity at once.</summary>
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
