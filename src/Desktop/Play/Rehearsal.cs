using System.Numerics;
using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>
/// Gets code and content ready on a thread of its own, and lets a stone fall in an empty world. Else that happens when something is
/// first needed, and the first blow or the first screen would stop the picture.
/// </summary>
internal static class Rehearsal
{
    private const float Seconds = 1;

    public static void Begin(ContentLibrary content) => new Thread(() => Play(content)) { IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    public static void Play(ContentLibrary content)
    {
        DropStone();
        content.ReadAhead();
        var compiler = new EarlyCompiler();
        compiler.Compile(typeof(World).Assembly);
        compiler.Compile(typeof(GameManager).Assembly);
    }

    private static void DropStone()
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
