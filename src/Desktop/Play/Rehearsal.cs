using System.Numerics;
using Tidemark.Game;

namespace Tidemark.Desktop.Play;

/// <summary>Gets code and content ready on a thread of its own. Without this, the first blow or the first screen would stop the picture until everything for it is ready.</summary>
internal static class Rehearsal
{
    /// <summary>After so many models the garbage collector runs. They leave much garbage, and to collect it all at once would stop the game for a moment.</summary>
    private const int ModelsAtOnce = 12;

    public static Task Begin(World world)
    {
        // Levels are left out: each takes megabytes, and a player who goes to another one waits there anyway.
        var (content, platform, levels) = (world.Content, world.Platform, GameSettings.Instance.DebugLevels);
        return Task.Factory.StartNew(() => Play(content, platform, levels), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    private static void Play(ContentLibrary content, Platform platform, IReadOnlyCollection<string> levels)
    {
        Thread.CurrentThread.Priority = ThreadPriority.BelowNormal;
        content.ReadAhead(except: levels);
        DropStone();
        EarlyCompiler.Compile(typeof(World).Assembly, typeof(GameManager).Assembly, typeof(Rehearsal).Assembly);
        foreach (var models in content.Known<ModelRecipe>().Chunk(ModelsAtOnce))
        {
            Ticker.Tidy();
            foreach (var model in models)
                Bake(model, platform);
        }
        Ticker.TidyOld();
        FreedMemory.GiveBack();
    }

    /// <summary>Lets the physics of loose bodies build its tables, which it does when it is first used.</summary>
    private static void DropStone()
    {
        using var world = new World();
        world.CreateObject("Floor").AddComponent<BoxCollider>(floor => floor.Size = new Vector3(9, 1, 9));
        var stone = world.CreateObject("Stone");
        stone.Transform.Position = new Vector3(0, 1.2f, 0);
        stone.AddComponent<BoxCollider>(box => box.Size = new Vector3(0.3f));
        stone.AddComponent<RigidBody>(body => body.IsKinematic = false);
        world.Run(1);
    }

    private static void Bake(ModelRecipe model, Platform platform)
    {
        try
        {
            model.BakeAhead(platform.Bakes);
        }
        catch (Exception)
        {
            // The same mistake is reported when the model is shown, and then with its place.
        }
    }
}
