using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns a thing round and round, so that the player sees all its sides, also while the game is paused.</summary>
internal static class Spin
{
    /// <summary>Turns a model for ever. The caller runs the routine.</summary>
    /// <param name="axis">The axis in the model's own space.</param>
    /// <param name="speed">Degrees a second.</param>
    public static IEnumerator<Wait> Turn(Transform model, Vector3 axis, float speed)
    {
        while (model.IsAlive())
        {
            yield return Wait.Frame;
            model.LocalRotation *= Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(speed * World.Current.Clock.UnscaledDeltaTime));
        }
    }
}
