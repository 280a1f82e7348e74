using System.Numerics;

namespace Tidemark.Game;

/// <summary>How the heavy things of caves move.</summary>
internal static class DungeonMotion
{
    /// <summary>Moves a thing to its target. It is nearly there after half of the time.</summary>
    /// <param name="time">Seconds.</param>
    public static IEnumerator<Wait> Approach(Transform mesh, Transform target, float time)
    {
        var goal = target.Position;
        for (var t = 0f; t < 1;)
        {
            t += World.Current.Clock.DeltaTime / time;
            mesh.Position = Vector3.Lerp(mesh.Position, goal, Math.Min(t, 1));
            yield return Wait.Frame;
        }
    }

    /// <summary>Moves a body evenly from one place to another.</summary>
    /// <param name="speed">Metres a second.</param>
    public static IEnumerator<Wait> Move(RigidBody body, Transform from, Transform to, float speed)
    {
        var time = Vector3.Distance(body.Transform.Position, to.Position) / speed;
        for (var t = 0f; t < 1;)
        {
            t += time > 0 ? World.Current.Clock.DeltaTime / time : 1;
            body.Transform.Position = Vector3.Lerp(from.Position, to.Position, Math.Min(t, 1));
            yield return Wait.Frame;
        }
    }
}
