using System.Numerics;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Lets a stone fall in an empty world of its own, on a thread of its own. When the first splinter flies in the game, all that moves
/// it is compiled already, and the blow does not stop the picture.
/// </summary>
internal static class Rehearsal
{
    private const float Seconds = 1;

    public static void Begin() => new Thread(Play) { IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    private static void Play()
    {
        using var world = new World();
        world.CreateObject("Floor").AddComponent<BoxCollider>(floor => floor.Size = new Vector3(9, 1, 9));
        var stone = world.CreateObject("Stone");
        stone.Transform.Position = new Vector3(0, 1.2f, 0);
        stone.AddComponent<BoxCollider>(box => box.Size = new Vector3(0.3f));
        stone.AddComponent<RigidBody>(body => body.IsKinematic = false);
        world.Run(Seconds);
    }
}
