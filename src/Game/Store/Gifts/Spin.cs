using System.Numerics;

namespace Tidemark.Game;

/// <summary>Turns a model round and round, also while the game is paused.</summary>
internal static class Spin
{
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
